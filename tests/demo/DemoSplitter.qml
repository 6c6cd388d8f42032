import Zyk.Demo

DemoSplitterCell {}
