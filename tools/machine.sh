# What ./play and ./test share: it finds out what the machine lacks, and installs it where it may; and it builds.

need() { # need COMMAND-OR-LIBRARY PACKAGE...
    local wanted=$1
    shift
    case $wanted in
        lib*) PATH=$PATH:/usr/sbin:/sbin ldconfig -p 2>/dev/null | grep -q "$wanted" && return ;;
        *) command -v "$wanted" >/dev/null && return ;;
    esac
    missing+=("$@")
}

install_missing() {
    [ ${#missing[@]} -eq 0 ] && return
    if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ]; then
        echo "Installing ${missing[*]}"
        { apt-get update; DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"; } >/tmp/gloamfield-install.log 2>&1 && return
        tail -n 5 /tmp/gloamfield-install.log >&2
    fi
    echo "Please install: ${missing[*]}   (Debian and Ubuntu: sudo apt install ${missing[*]})" >&2
    exit 1
}

require_dotnet() {
    dotnet --list-sdks 2>/dev/null | grep -q '^[1-9][0-9]' && return
    echo "Please install the .NET SDK, version 10 or later: https://dotnet.microsoft.com/download" >&2
    exit 1
}

require_window_libraries() {
    [ "$(uname)" = Linux ] || return 0
    missing=()
    need libGL.so.1 libgl1 libgl1-mesa-dri
    need libX11.so.6 libx11-6
    need libXrandr.so.2 libxrandr2
    need libXi.so.6 libxi6
    need libXcursor.so.1 libxcursor1
    need libXinerama.so.1 libxinerama1
    if [ "${1:-}" = virtual ]; then
        need Xvfb xvfb
        need libXtst.so.6 libxtst6 # moves the mouse there
    fi
    install_missing
}

build() { # build PROJECT: tells the errors alone
    echo "Building"
    dotnet build "$1" -c Release -v quiet -clp:ErrorsOnly --nologo | { grep ': error' || true; } | sort -u
    [ "${PIPESTATUS[0]}" = 0 ] || { echo "It does not build" >&2; exit 1; }
}

# Starts a virtual screen for this script and what it calls, and ends it with the script.
open_virtual_screen() {
    [ "$(uname)" = Linux ] || return 0 # elsewhere there is always a desktop
    require_window_libraries virtual
    local number_file
    number_file=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1080x1920x24 -noreset -nolisten tcp 3>"$number_file" >/dev/null 2>&1 &
    virtual_screen=$!
    trap 'kill "$virtual_screen" 2>/dev/null' EXIT
    for _ in $(seq 100); do
        [ -s "$number_file" ] && break
        sleep 0.1
    done
    DISPLAY=:$(cat "$number_file")
    export DISPLAY
    rm -f "$number_file"
    [ "$DISPLAY" != : ] || { echo "The virtual screen did not start" >&2; exit 1; }
}
