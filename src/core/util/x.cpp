// Defines a global integer, starting at 0, with external linkage.
int zyk_core_x = 0;
