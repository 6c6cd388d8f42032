import Zyk.Ui

DataError_MoadalContent {
    sign: "icons/camera"
}
