#!/usr/bin/env bash
# Plays the real client in a real window, against the stand-in over real sockets: logs in as the veteran with mouse and
# keyboard, with no error in the log. Run it under an X server; `./dev smoke` does.
set -euo pipefail
build=$1
home=$(mktemp -d)
trap 'kill $(jobs -p) 2>/dev/null; rm -rf "$home"' EXIT

await() {
    local what=$1
    shift
    local deadline=$((SECONDS + 90))
    while ((SECONDS < deadline)); do
        "$@" >/dev/null 2>&1 && return
        sleep 0.1
    done
    echo "smoke: gave up waiting for $what" >&2
    cat "$home/client.log" >&2
    exit 1
}

# At design coordinates, y down; the window shows them at 0.6.
click() {
    xdotool mousemove --window "$window" $(($1 * 6 / 10)) $(($2 * 6 / 10)) click 1
    sleep 0.4
}

# The login screen takes no input until the loading is over, so this is tried until the account is remembered.
log_in() {
    click 360 868
    xdotool key End BackSpace BackSpace BackSpace BackSpace BackSpace BackSpace BackSpace
    xdotool type veteran
    click 360 990
    click 360 990
    sleep 2
    grep -rq lastLoginAccount "$home/vantrelle"
}

"$build/standin" --settings-file "$home/settings.json" >/dev/null &
touch "$home/client.log"
await "the stand-in" test -f "$home/settings.json"
"$build/vantrelle" --settings "$home/settings.json" --data "$home" >"$home/client.log" 2>&1 &
client=$!

await "the window" xdotool search --name Vantrelle
window=$(xdotool search --name Vantrelle | head -1)
xdotool windowfocus "$window"
await "the loading screen" grep -q "init controller name : BagController" "$home/client.log"
sleep 3
await "the entry into the game" log_in
sleep 2
[[ -z ${SMOKE_PICTURE:-} ]] || import -window root "$SMOKE_PICTURE"

kill -0 $client
if grep -E '^\[(ERROR|WARN)\]' -A8 "$home/client.log"; then exit 1; fi
echo "smoke: the client logged in through a real window"
