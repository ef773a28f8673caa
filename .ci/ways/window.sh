# What the window passes on to the game, and a save of loose things that outlives the program.

start input --scene InputLog
xdotool mousemove --window "$window" 200 100 click 1
expect "Pointer Down at 200 620"
expect "Pointer Up at 200 620"
xdotool click 4
expect "wheel 1"
press shift+w
expect "Typed W"
# Twice the pointer is beside the window: when it is captured, and when the window comes back. Its way inside does not count.
swing() {
    tick
    for _ in 1 2 3 4 5 6; do xdotool mousemove_relative -- 300 -10; done
    tick
}
xdotool mousemove --window "$window" -- -100 -50
press Tab
expect "Captured"
swing
xdotool windowminimize "$window"
expect "Paused"
xdotool mousemove --window "$window" -- -100 -50 windowactivate "$window"
expect "Resumed"
swing
press Tab
expect "Let go after 3600 120"
for how in "click 1" "mousedown 1"; do # a button that is let go while the window is away must not cost the next press
    xdotool mousemove --window "$window" 250 100 mousedown 1
    expect "Pointer Down at 250 620"
    xdotool windowminimize "$window"
    expect "Paused"
    xdotool mouseup 1 windowactivate "$window"
    expect "Resumed"
    expect "Pointer Up"
    xdotool mousemove --window "$window" 300 100 $how
    expect "Pointer Down at 300 620"
    expect "Key MouseLeft"
    xdotool mouseup 1
done
xdotool windowsize "$window" 900 700
expect "Size 900 x 700"
press F11
expect "Size 1920 x 1080"
close
expect "Quit"

start saves --scene SaveYard
push 420 1010 Shove
push 1284 1010 Save
close
start saves --scene SaveYard
push 1500 1010 Load
expect "Entered Loading"
expect "Entered SaveYard"
tick # the loading screen goes a frame later
picture saves-loaded
close
