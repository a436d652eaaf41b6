#!/usr/bin/env bash
# Makes out/play, the optimised program, unless it is newer than all its sources.
set -euo pipefail
cd "$(dirname "$0")/.."
stamp=out/play/built
[ -e $stamp ] && [ -z "$(find src schemas Directory.* \( -name bin -o -name obj \) -prune -o -newer $stamp -print -quit)" ] && exit 0

echo "thornvale: building the game, which takes some minutes the first time" >&2
mkdir -p out
touch out/begun
publish() { dotnet publish src/Desktop -o out/play --artifacts-path out/build -p:IncludeContent=false -v quiet -nologo -clp:ErrorsOnly "$@"; }
# Compiling ahead of time (ReadyToRun) halves the start. Its compiler is a package, which not every system has.
publish --use-current-runtime --no-self-contained -p:PublishReadyToRun=true || publish
mv out/begun $stamp
