import QtQuick
import Zyk.Platform
SceneItem { Label { text: "hi" } }
