# Joins compiled templates in one file. Qt declares their variables in an order of chance: sorted, the text is the same in
# every checkout, and the compiler's cache knows it again.

function declare(  i, j, line) {
  for (i = 2; i <= count; ++i) {
    line = lines[i]
    for (j = i - 1; j > 0 && lines[j] > line; --j) lines[j + 1] = lines[j]
    lines[j + 1] = line
  }
  for (i = 1; i <= count; ++i) print lines[i]
  count = 0
}

/^[A-Za-z].*[ *]r[0-9]+_[0-9]+;$/ && !/^return / { lines[++count] = $0; next }
{ declare(); print }
