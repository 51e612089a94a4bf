# Sourced by ./play, ./test and ./bench: brings what the machine lacks, and says so.

say() { printf '%s\n' "$*" >&2; }

# Debian packages that are not installed yet.
install_packages() {
    local missing=() package
    command -v dpkg-query >/dev/null || return 0 # another system brings its own
    for package in "$@"; do
        dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'install ok installed' || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    local root=()
    if [ "$(id -u)" -ne 0 ]; then
        if ! command -v sudo >/dev/null; then
            say "These packages are missing. Install them as root, then try again:" "  apt-get install ${missing[*]}"
            exit 1
        fi
        root=(sudo)
    fi
    say "Installing ${missing[*]}"
    "${root[@]}" apt-get update -qq >&2
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2
}

has_sdk() { command -v dotnet >/dev/null && dotnet --list-sdks | grep -q '^10\.'; }

prepare_sdk() {
    [ -x "$HOME/.dotnet/dotnet" ] && ! has_sdk && export PATH="$HOME/.dotnet:$PATH"
    has_sdk && return 0
    if command -v apt-cache >/dev/null && apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1; then
        install_packages dotnet-sdk-10.0
    fi
    has_sdk && return 0
    say "The .NET SDK 10.0 is missing, and this system's packages do not have it." \
        "Get it from https://dotnet.microsoft.com/download/dotnet/10.0, then try again."
    exit 1
}

# Says nothing when all is well.
build() { dotnet msbuild "$@" -restore -p:Configuration=Release -v:q -nologo "-clp:ErrorsOnly;NoSummary" >&2; }

# Compiled ahead of time, a program starts a third faster. Where the compiler for that cannot be had, it runs all the same.
publish() { build "$1" -t:Publish -p:PublishReadyToRun=true 2>/dev/null || build "$1" -t:Publish; }

# The libraries that drawing and a window ask for.
prepare_window() {
    install_packages libfontconfig1 libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1 libxkbcommon0 libegl1 libgl1
}

has_display() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || [ "$(uname)" != Linux ]; }

# Opens a virtual screen and sets DISPLAY. It ends with this script, not with a Ctrl+C that the game must still hear.
open_virtual_screen() {
    install_packages xvfb xdotool
    local numbers
    numbers=$(mktemp -u)
    mkfifo "$numbers"
    setsid Xvfb -displayfd 3 -screen 0 "$1" -nolisten tcp 3>"$numbers" 2>/dev/null &
    trap "kill $! 2>/dev/null" EXIT
    read -r number <"$numbers"
    rm "$numbers"
    export DISPLAY=":$number"
    export SDL_AUDIO_DRIVER="${SDL_AUDIO_DRIVER:-dummy}"
}
