# From the main menu into each level and back, with a power cut on the way.

start levels --scene MainMenu

# A slide out of a sprint.
enter Course
in_control
xdotool keydown shift keydown w
await Move Sprint
hold ctrl Move Ski
xdotool keyup w keyup shift
picture course
leave

# The pistol is drawn, fired and filled again.
enter Yard
in_control
press 2
await Holds Pistol
full=$(now Rounds)
fire
picture yard
hold r Rounds "$full"
leave

# The office's door is opened. After the power cut it is still open, and the player stands where he stood.
enter Facility
in_control
approach -6 0 Office
press f
await Doors Office
press F5
await Saves 1
place=$(now Place)
picture facility
crash

start levels --scene MainMenu
push 280 450 "Single player"
push 280 450 Continue
expect "Entered Facility"
in_control
await Place "$place"
await Doors Office
picture facility-continued
leave

# Past the three messages, and up with the jetpack.
enter Arena
for message in "You have a jetpack" "Run into the striped loop" "Cross the red line"; do
    await Message "$message*"
    press Return
done
in_control
from_here
xdotool keydown space
expect "Now Move: Jetpack"
picture arena
xdotool keyup space
leave

# The pistol's rounds are dragged from the backpack's first cell to its last.
enter Depot DepotMenu
push 280 450 Play
expect "Scene persistence"
await Cursor captured
press Tab
await Cursor free
point 741 352 mousedown 1
point 780 390
await Cursor hidden
point 1125 640 mouseup 1
expect "Moved Pistol rounds to 4,3"
picture depot
press Tab
await Cursor captured
leave 626
close
