import Zyk.Ui

DataError_MoadalContent {
    sign: "icons/whistle"
    titleTerm: "Misc/Coming soon"
    message: "Misc/Coming soon/Text"
}
