# One class, one way: all functions of a class begin with a capital, or none does. Left out is what Qt and GoogleTest name:
# signals, what Q_PROPERTY reads and writes, overrides, and Instance(). This reads code as clang-format lays it out.

function note(text,  word) {
  if (text ~ /operator|^(using|friend|return|static_assert|Q_)/) return
  while (gsub(/<[^<>()]*(\([^()]*\))?[^<>()]*>/, "", text)) continue  # std::function<void()> is no function
  if (text !~ /^[^(=~]*[ &*][A-Za-z_][A-Za-z0-9_]*\(/) return
  word = substr(text, 1, index(text, "(") - 1)
  sub(/.*[ &*]/, "", word)
  if (word == "Instance" || (text ~ / (override|final)/ && word ~ /^([a-z]|SetUp|TearDown)/)) return
  if (word == name[depth] || index(qt[depth], " " word " ")) return
  first[depth, word ~ /^[A-Z]/] = word
}

FNR == 1 { depth = 0; head = text = "" }
{ sub(/ *\/\/.*/, "") }

head == "" && /^ *(class|struct) [^(;]*$/ { head = $0 }
head != "" {  # it may go on over several lines
  if (!/\{$/) next
  ++depth
  indent = head; sub(/[^ ].*/, "", indent); end[depth] = indent "}"; member[depth] = "^" indent "  [^ }]"
  sub(/^ *(class|struct) /, "", head); sub(/[ {].*/, "", head); sub(/.*::/, "", head)
  name[depth] = head; qt[depth] = " "; isSignal[depth] = first[depth, 0] = first[depth, 1] = head = text = ""
  next
}
!depth { next }

index($0, end[depth]) == 1 {
  if (first[depth, 0] != "" && first[depth, 1] != "") {
    print FILENAME ": " name[depth] " has " first[depth, 1] " and " first[depth, 0] " (see Names in docs/a-screen.md)"
    faults = 1
  }
  --depth; text = ""
  next
}
/^ *[A-Za-z_ ]+:$/ { isSignal[depth] = /Q_SIGNALS/; next }
/Q_PROPERTY/ {
  while (match($0, /(READ|WRITE|RESET) [A-Za-z0-9_]+/)) {
    qt[depth] = qt[depth] substr($0, RSTART + 5, RLENGTH - 5) " "
    $0 = substr($0, RSTART + RLENGTH)
  }
  gsub(/  +/, " ", qt[depth])
  next
}
$0 ~ member[depth] && !isSignal[depth] { text = $0; sub(/^ */, "", text); isOpen = 1 }
$0 !~ member[depth] && isOpen { line = $0; sub(/^ */, "", line); text = text " " line }
isOpen && /[;{}]$/ { note(text); isOpen = 0 }
isOpen && /^ *template/ && />$/ { isOpen = 0 }
END { exit faults }
