// Defines one global integer with external linkage that starts at zero.
int zyk_ui_x = 0;
