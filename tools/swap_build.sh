#!/usr/bin/env bash
# swap_build.sh BUILD PID: once the game with that process id has ended, BUILD/Tarnwel_next becomes BUILD/Tarnwel.
# The game starts this as it quits, when BUILD/Tarnwel_next.ready says that the new build is whole.
set -euo pipefail
cd "$1"
while kill -0 "$2" 2>/dev/null; do sleep 0.2; done
[[ -f Tarnwel_next.ready && -d Tarnwel_next ]] || exit 1

rm -rf Tarnwel_old
mv Tarnwel Tarnwel_old
mv Tarnwel_next Tarnwel || { mv Tarnwel_old Tarnwel; exit 1; }
rm -rf Tarnwel_next.ready Tarnwel_old
