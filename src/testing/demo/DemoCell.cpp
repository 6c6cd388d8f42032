#include "DemoCell.h"
