import Zyk.Competitions

LeagueRedirect_SlideBehaviour {}
