# Sourced by ./play and ./test: makes sure that the computer has what the game needs. Debian and Ubuntu get what they lack, unless
# somebody at the terminal says no; other systems are told.
# usage: need window sound fonts ...

say() { echo "thornvale: $*" >&2; }

# No 'grep -q' here: it would break the pipe early, which counts as a failure.
has_library() { ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }

# A typeface with Han letters, kana and Hangul; the game brings only its own for the other scripts.
has_fonts() {
  { find /usr/share/fonts /usr/local/share/fonts "$HOME/.fonts" "$HOME/.local/share/fonts" -type f 2>/dev/null || true; } \
    | grep -iE 'cjk|sourcehansans|droidsansfallback|unifont' >/dev/null
}

need() {
  [ "$(uname)" = Linux ] || return 0
  local missing=() requirement
  for requirement in "$@"; do
    case $requirement in
      window) for library in libGL.so.1:libgl1 libX11.so.6:libx11-6 libXrandr.so.2:libxrandr2 libXinerama.so.1:libxinerama1 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6; do
                has_library "${library%%:*}" || missing+=("${library##*:}")
              done
              compgen -G '/usr/lib/*/dri/*_dri.so' >/dev/null || [ -e /usr/lib/dri ] || missing+=(libgl1-mesa-dri) ;;
      fonts)  has_fonts || missing+=(fonts-noto-cjk) ;;
      python) command -v python3 >/dev/null || missing+=(python3) ;;
      display) for program in Xvfb:xvfb xdotool:xdotool openbox:openbox xrdb:x11-xserver-utils wine:wine; do
                 command -v "${program%%:*}" >/dev/null || missing+=("${program##*:}")
               done ;;
    esac
  done
  [ ${#missing[@]} -eq 0 ] || install "${missing[@]}"
}

install() {
  local as=()
  if ! command -v apt-get >/dev/null; then say "please install what Debian calls: $*"; return 0; fi
  if [ "$(id -u)" -ne 0 ]; then
    if command -v sudo >/dev/null; then as=(sudo); else say "please install as root: apt-get install $*"; return 0; fi
  fi
  if [ -t 0 ] && [ -t 2 ]; then
    local answer=
    # Without an answer it goes on, because a terminal may have nobody before it.
    read -r -t 30 -p "thornvale: install $* with apt-get? [Y/n] " answer || echo >&2
    case $answer in [nN]*) return 0 ;; esac
  fi
  say "installing $*"
  "${as[@]}" apt-get update -qq >&2 && "${as[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null \
    || say "that failed; please install by hand: $*"
}

need_dotnet() {
  dotnet --list-sdks 2>/dev/null | grep -E '^(1[0-9]|[2-9][0-9])\.' >/dev/null && return 0
  [ "$(uname)" = Linux ] && command -v apt-get >/dev/null && apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1 && install dotnet-sdk-10.0
  dotnet --list-sdks 2>/dev/null | grep -E '^(1[0-9]|[2-9][0-9])\.' >/dev/null && return 0
  say "the .NET SDK 10 is missing; https://dotnet.microsoft.com/download tells how to install it"
  exit 1
}
