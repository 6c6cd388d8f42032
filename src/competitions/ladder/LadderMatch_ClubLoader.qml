import QtQuick
import Zyk.Competitions

LadderMatch_ClubLoaderBehaviour {
    id: loader

    width: 300
    height: 600

    LadderRivalCard { id: card; width: loader.width; height: loader.height }
}
