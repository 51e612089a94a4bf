# Sourced by ./play, ./test and ./bench: brings what the machine lacks, and says so.

# The compiler keeps a Ctrl+C to itself, and the script would go on.
trap 'exit 130' INT
# No compilers stay in memory and wait for more while somebody plays.
export MSBUILDDISABLENODEREUSE=1 UseSharedCompilation=false
# Nothing here asks for the languages of the system, and a bare one has no library for them.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

say() { printf '%s\n' "$@" >&2; }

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

# Programs look for .NET in the system's folders only, unless they are told.
has_sdk() {
    command -v dotnet >/dev/null || return 1
    DOTNET_ROOT=$(dotnet --list-sdks | sed -n 's|^10\..* \[\(.*\).sdk\]$|\1|p' | tail -n 1)
    export DOTNET_ROOT
    [ -n "$DOTNET_ROOT" ]
}

prepare_sdk() {
    # Without these, .NET trusts no server that it could get packages from.
    [ -e /etc/ssl/certs/ca-certificates.crt ] || install_packages ca-certificates
    has_sdk && return 0
    PATH="$HOME/.dotnet:$PATH"
    has_sdk && return 0
    # A new system has no list of its packages yet: there, only trying tells.
    if command -v apt-cache >/dev/null &&
        { ! ls /var/lib/apt/lists/*_Packages* || apt-cache show dotnet-sdk-10.0; } >/dev/null 2>&1; then
        install_packages dotnet-sdk-10.0 || true
    fi
    has_sdk && return 0
    say "The .NET SDK 10.0 is missing, and this system's packages do not have it." \
        "Get it from https://dotnet.microsoft.com/download/dotnet/10.0, then try again."
    exit 1
}

# Says nothing when all is well.
build() { dotnet msbuild "$@" -restore -p:Configuration=Release -v:q -nologo "-clp:ErrorsOnly;NoSummary" >&2; }

# Does nothing while no source is newer than the program: the build tools need seconds to find that out, and a folder to write to.
publish() {
    local built=$1/bin/Release/publish/built
    if [ -e "$built" ] && [ -z "$(find assets Directory.* tests/Norvale.Tests/Scenes src/*/* "$1"/* \
        \( -name bin -o -name obj \) -prune -o -newer "$built" -print)" ]; then
        return 0
    fi
    say "Building. The first time, this downloads 350 MB and takes a few minutes."
    mkdir -p "${built%/*}"
    touch "$built.new"
    # Compiled ahead of time, a program starts a third faster. Where the compiler for that cannot be had, it runs all the same.
    build "$1" -t:Publish -p:PublishReadyToRun=true 2>/dev/null || build "$1" -t:Publish
    mv "$built.new" "$built"
}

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
