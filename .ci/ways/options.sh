# A resolution, full screen and a key, which are all still there at the next start.

start menus --scene MainMenu
push 280 538 Options
push 280 450 Graphics
push 1772 332 Resolution
push 1240 568 Apply
resized 1600x900
push 1772 406 "Full screen"
push 1240 568 Apply
resized 1920x1080
push 280 802 "Key bindings"
push 1456 478 Forward
await Input "awaits a key"
press i
await Input Menu
picture menu-key-bindings
push 280 890 Back
close
[[ $(stored gs.resolutionWidth) == 1600 && $(stored kb.primary.4) == 105 ]] || fail "the options were not stored"
start menus --scene MainMenu
resized 1920x1080
enter Course
in_control
hold i Place moving
picture course-full-screen
leave
push 280 538 Options
push 280 450 Graphics
push 1370 406 "Full screen"
push 1240 568 Apply
resized 1600x900
close
