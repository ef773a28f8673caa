# The casino, and the mission behind its button.

start table --scene GameScene --profile rich
expect "Entered GameScene"
push 860 468 AnteBox
push 1758 1002 Deal
push 1780 1002 bet
expect "lastwin count"
picture table-rich
close

# A new player is registered and takes the first chips, which a crash cannot take away.
start player
expect "Entered HomeScene"
poll "the first start did not register" is_saved _serverID '?*'
id=$(saved _serverID)
push 1320 724 DailyTask
for row in 507 653; do push 1393 $row Claim; done # the task that is complete from the start is in one of these rows
poll "the daily task did not pay" is_saved _balance 5000
picture daily-tasks
crash

start player
expect "Entered HomeScene"
[[ $(saved _serverID) == "$id" && $(saved _balance) == 5000 ]] || fail "the profile did not survive"

# A hand at the first table.
push 352 330 CardTables
push 238 220 Table0
expect "Entered GameScene"
push 760 998 chipLow
push 860 468 AnteBox
push 1758 1002 Deal
push 1780 1002 bet
picture table
push 1526 1002 Clear
push 72 68 Back
push 1115 616 YES
expect "Entered HomeScene"

# A hand of video poker.
push 960 330 VideoPoker
push 352 400 Deuce
push 650 422 Limit10
expect "Entered VP_GameScene"
push 1630 982 deal
push 1630 982 draw
push 1118 982 increase_bet # only once the hand is over
picture video-poker
push 72 68 back
push 1115 616 YES
expect "Entered HomeScene"

push 1848 68 Back
picture exit
push 1115 616 YES
ended
(($(saved _gameplayerofflineno) >= 2)) || fail "the hands were not saved"

start mission --scene HomeScene
expect "Entered HomeScene"
push 1568 330 Mission
expect "Entered DemoFacility_Scene"
in_control
fire
hold w Place moving
turn 20
picture mission
press Escape
await Cursor free
picture mission-menu
push 960 676 Exit
push 1115 616 YES
expect "Entered HomeScene"
close
