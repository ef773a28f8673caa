# What a player does in the first person and in the levels' menus, in the words of hand.sh.

# enter LEVEL [SCENE]: from the main menu, by way of its list. A level begins with the scene of its own name, unless one is given.
enter() {
    push 280 450 "Single player"
    push 280 538 "Select level"
    local selected
    until selected=$(tick && now Selected); [[ $selected == "$1" ]]; do
        [[ $selected != Depot ]] || fail "the list has no $1"
        press Down
        await Selected "!($selected)"
    done
    press Return
    expect "Entered ${2:-$1}"
}

# leave [Y]: back to the main menu. The button lies higher in a menu that has no saves.
leave() {
    press Escape
    await Cursor free
    push 280 "${1:-802}" "Quit to main menu"
    push 1115 620 Yes
    expect "Entered MainMenu"
}

# Waits until the player stands in the scene, and has the keys and the mouse.
in_control() {
    await Input Character
    await Cursor captured
    await Place "* *"
}

# Pulls the trigger until a round is gone. A gun that is still being raised does not fire.
fire() {
    await Rounds "[1-9]*"
    poll "the gun did not fire" fires "$(now Rounds)"
}

fires() {
    xdotool mousedown 1
    tick
    xdotool mouseup 1
    tick
    ! is Rounds "$1"
}

# turn DEGREES: to the right, by about that much.
turn() {
    local heading
    heading=$(now Heading)
    xdotool mousemove_relative -- $(($1 * 8)) 0
    await Heading "!($heading)"
    tick
}

# approach X Z NAME: steps towards a place of the ground plan, until he stands with that thing under the crosshair.
# How long a step is depends on the machine, so he looks again after each.
approach() { poll "$3 never came into reach" reaches "$@"; }

reaches() {
    local off
    off=$(echo "$1 $2 $(now Place) $(now Heading)" | awk '{ print int(atan2($1 - $3, $2 - $4) * 57.3 - $5 + 900) % 360 - 180 }')
    if ((off * off > 25)); then
        turn "$off"
    elif ! is Sight "$3"; then
        hold w Place moving
        await Place "* *"
    else
        return 0
    fi
    false
}
