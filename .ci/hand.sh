# Works the built game from outside, on a screen of its own. Places are pixels of a 1920 x 1080 picture from its top left.
# Nothing waits for the clock, only for what the game logs: game/workbench/Reporter.cs lists the facts that it tells.

patience=60 # seconds, after which a wait fails
starts=0
game=
log=/dev/null
data=$out/data
rm -rf "$data" "$out/failed.png"
mkdir -p "$data"

trap 'kill -9 $game 2>/dev/null || true; kill $(jobs -p) 2>/dev/null || true' EXIT

fail() {
    echo "FAILED at ${BASH_SOURCE[-2]}:${BASH_LINENO[-3]}: $*"
    sed '/Now Time/d' "$log" | tail -n 30
    [[ -z $game ]] || import -window root "$out/failed.png"
    exit 1
}

# poll COMPLAINT COMMAND...: waits until the command succeeds.
poll() {
    local end=$((SECONDS + patience))
    until "${@:2}"; do
        ((SECONDS < end)) || fail "$1"
        [[ -z $game ]] || is_running || "${@:2}" || fail "the game has ended, and $1"
        sleep 0.05
    done
}

is_running() { kill -0 "$game" 2>/dev/null; }

has_ended() { ! is_running; }

# start NAME [ARGUMENT...]: runs with the same name share a data folder, which is empty at first.
start() {
    echo "In a window: $*"
    log=$out/$((++starts))-$1.log
    preferences=$data/$1/preferences.json
    seen=0
    : >"$log"
    SDL_AUDIO_DRIVER=${SDL_AUDIO_DRIVER:-dummy} dotnet game/bin/Release/net10.0/Vantrel.dll \
        --log --size 1280x720 --data "$data/$1" "${@:2}" >>"$log" 2>&1 &
    game=$!
    expect "First picture"
    seen=0
    window=$(timeout $patience xdotool search --sync --onlyvisible --name '^Vantrel$') || fail "there is no window"
    timeout $patience xdotool windowactivate --sync "$window"
}

# expect TEXT: waits for a line of the log that comes after the one expected last.
expect() { poll "it never logged: $1" is_logged "$1"; }

is_logged() {
    local found
    found=$(awk -v seen="$seen" -v text="$1" 'NR > seen && index($0, text) { print NR; exit }' "$log")
    [[ -n $found ]] && seen=$found
}

# Lets the next expect pass over all that has been logged so far.
from_here() { seen=$(wc -l <"$log"); }

# now FACT: prints what the game has told of it last.
now() { sed -n "s/^\[Info\] Now $1: //p" "$log" | tail -n 1; }

# await FACT PATTERN: waits until the fact is like that.
await() { poll "$1 did not become $2" is "$1" "$2"; }

is() { [[ $(now "$1") == $2 ]]; }

# Waits until the game tells the time again, twice a second. It has then shown all that it has told before.
tick() { await Time "!($(now Time))"; }

press() { xdotool key "$@"; }

# hold KEY FACT VALUE: holds the key down until the fact has had that value, however briefly.
hold() {
    from_here
    xdotool keydown "$1"
    expect "Now $2: $3"
    xdotool keyup "$1"
}

# point X Y [ACTION...]: moves the mouse there, and goes on as xdotool would.
point() {
    local size
    size=$(now Window)
    xdotool mousemove --window "$window" $(($1 * ${size%x*} / 1920)) $(($2 * ${size%x*} / 1920)) "${@:3}"
}

# push X Y NAME: clicks there until the button whose name starts like this has taken the click. It waits until the game has
# handled each one: however busy the machine, no click is ever left under way.
push() { poll "the button $3 never took a click" takes_click "$@"; }

takes_click() {
    from_here
    local before=$seen
    point "$1" "$2" click 1
    expect "Released over"
    seen=$before
    is_logged "Clicked $3" || { tick; false; }
}

# resized WxH: waits until the window has that size, and the game knows it.
resized() {
    await Window "$1"
    poll "the window did not become $1" has_size "$1"
}

has_size() { [[ $(xdotool getwindowgeometry "$window") == *"Geometry: $1" ]]; }

picture() {
    tick
    import -window "$window" "$out/$1.png"
    (($(identify -format %k "$out/$1.png") > 1)) || fail "the picture $1 is blank"
}

# saved KEY: prints a text of the profile as it is on the disk.
saved() { grep -soP "\"$1\": *\"\K[^\"]*" "$preferences"; }

is_saved() { [[ $(saved "$1") == $2 ]]; }

# stored KEY: prints a number of the settings as it is on the disk.
stored() { grep -oP "\"$1\": *\K-?[0-9]+" "$preferences"; }

# Closes the window as a player would.
close() {
    press alt+F4
    ended
}

# Ends the game as a power cut would.
crash() {
    kill -9 "$game"
    ended 137 2>/dev/null
}

# ended [CODE]: the game must end with that code, or with 0, having logged no error.
ended() {
    local code=0
    poll "the game did not end" has_ended
    wait "$game" || code=$?
    game=
    ((code == ${1:-0})) || fail "the exit code is $code"
    ! grep -A 12 '^\[Error\]' "$log" || fail "errors were logged"
}

# The server picks a free display itself, so that several of these scripts can start at once.
Xvfb -displayfd 3 -noreset -nolisten tcp -screen 0 1920x1080x24 3>"$data/display" 2>"$out/screen.log" &
poll "there is no screen" test -s "$data/display"
export DISPLAY=:$(<"$data/display") SDL_VIDEO_DRIVER=x11
openbox --config-file "$PWD/.ci/openbox.xml" --startup "touch '$data/managed'" &>>"$out/screen.log" &
poll "there is no window manager" test -e "$data/managed"
