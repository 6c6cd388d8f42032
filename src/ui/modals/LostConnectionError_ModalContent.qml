import Zyk.Ui

DataError_MoadalContent {
    sign: "icons/noConnection"
    titleTerm: "Game/Error/No Connection"
    message: "Game/Error/This game requires connection"
}
