import Zyk.Demo

DemoSplitterCellBehaviour {
    height: 25
}
