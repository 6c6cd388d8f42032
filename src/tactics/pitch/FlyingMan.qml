import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics

FlyingManBehaviour {
    Portrait { id: picture; width: 110; frame: Look.white; backgroundColor: Look.reward }
}
