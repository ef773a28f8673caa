# Plays the built game from outside, on the X display that is set. Places are pixels of a 1920 x 1080 picture from its top left.

out=artifacts/window
mkdir -p "$out"
openbox --config-file "$PWD/.ci/openbox.xml" >/dev/null 2>&1 &
trap 'kill $(jobs -p) 2>/dev/null || true' EXIT

fail() {
    echo "FAILED: $*"
    tail -n 30 "$log"
    exit 1
}

# start NAME [ARGUMENT...]: runs with the same name share a data folder, which is empty at first.
start() {
    echo "In a window: $*"
    log=$out/$1.log
    seen=0
    : >"$log"
    SDL_AUDIO_DRIVER=${SDL_AUDIO_DRIVER:-dummy} timeout -k 5 300 dotnet game/bin/Release/net10.0/Vantrel.dll \
        --log --size 1280x720 --data "$out/$1" "${@:2}" >>"$log" 2>&1 &
    game=$!
    expect "First picture"
    grep "First picture" "$log"
    seen=0
    window=$(timeout 30 xdotool search --sync --onlyvisible --name '^Vantrel$') || fail "there is no window"
    timeout 30 xdotool windowactivate --sync "$window"
}

# expect TEXT: waits for a line of the log that comes after the one expected last.
expect() {
    local found
    for _ in {1..600}; do
        found=$(awk -v seen="$seen" -v text="$1" 'NR > seen && index($0, text) { print NR; exit }' "$log")
        [[ -z $found ]] || { seen=$found; return; }
        kill -0 "$game" 2>/dev/null || grep -qF "$1" "$log" || fail "the game ended before it logged: $1"
        sleep 0.1
    done
    fail "the game never logged: $1"
}

# click X Y: clicks, and waits until the game has handled it. However busy the machine, no click is ever left under way.
click() {
    seen=$(wc -l <"$log")
    local width
    width=$(size)
    width=${width%x*}
    xdotool mousemove --window "$window" $(($1 * width / 1920)) $(($2 * width / 1920)) click 1
    expect "Released over"
}

# push X Y NAME: clicks there until the button whose name starts like this has taken the click.
push() {
    local before
    for _ in {1..100}; do
        before=$(wc -l <"$log")
        click "$1" "$2"
        if [[ $(tail -n "+$((before + 1))" "$log") == *"Clicked $3"* ]]; then
            seen=$before
            return
        fi
        sleep 0.5
    done
    fail "the button $3 never took a click"
}

# saved KEY: prints a text of the profile as it is on the disk.
saved() { grep -oP "\"$1\": *\"\K[^\"]*" "${log%.log}/preferences.json"; }

# stored KEY: prints a number of the settings as it is on the disk.
stored() { grep -oP "\"$1\": *\K-?[0-9]+" "${log%.log}/preferences.json"; }

size() { xdotool getwindowgeometry "$window" | grep -oP 'Geometry: \K.*'; }

# resized WxH: waits until the window has that size.
resized() {
    for _ in {1..300}; do
        [[ $(size) != "$1" ]] || return 0
        sleep 0.1
    done
    fail "the window is $(size), not $1"
}

press() { xdotool key "$@"; }

picture() {
    import -window "$window" "$out/$1.png"
    (($(identify -format %k "$out/$1.png") > 1)) || fail "the picture $1 is blank"
}

# Closes the window as a player would.
close() {
    press alt+F4
    ended
}

# Ends the game as a power cut would.
crash() {
    kill -9 "$(pgrep -P "$game")"
    wait "$game" 2>/dev/null || true
}

# The game must end with code 0, having logged no error.
ended() {
    wait "$game" || fail "the exit code is $?"
    ! grep -A 12 '^\[Error\]' "$log" || fail "errors were logged"
}
