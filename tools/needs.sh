# Sourced by ./play and ./test: makes sure that the computer has what the game needs. Debian and Ubuntu get what they lack, unless
# somebody at the terminal says no; other systems are told.
# usage: need window fonts ...

# Otherwise the SDK greets each new user with twenty lines, and perhaps with a warning about workloads, of which the game needs none.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1

say() { echo "thornvale: $*" >&2; }

# No 'grep -q' here: it would break the pipe early, which counts as a failure.
# On Debian, only root has the folder of ldconfig in the path.
has_library() { PATH=$PATH:/sbin ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }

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
  if ! command -v apt-get >/dev/null; then say "please install what Debian calls: $*"; return 0; fi
  if ! can_be_root; then say "please install as root: apt-get install $*"; return 0; fi
  agree "install $* with apt-get" || return 0
  update_lists && as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null \
    || say "that failed; please install by hand: $*"
}

can_be_root() { [ "$(id -u)" -eq 0 ] || command -v sudo >/dev/null; }
as_root() { if [ "$(id -u)" -eq 0 ]; then "$@"; else sudo "$@"; fi; }

has_new_lists=
update_lists() { [ "$has_new_lists" ] || { as_root apt-get update -qq >&2 && has_new_lists=yes; }; }

# Says what will be done, and fails if somebody at the terminal says no.
agree() {
  if ! [ -t 0 ] || ! [ -t 2 ]; then say "going to $1"; return 0; fi
  local answer=
  # Without an answer it goes on, because a terminal may have nobody before it.
  read -r -t 30 -p "thornvale: going to $1, all right? [Y/n] " answer || echo >&2
  [[ $answer != [nN]* ]]
}

# Whether there is an SDK that global.json accepts.
has_dotnet() { dotnet --version >/dev/null 2>&1; }

need_dotnet() {
  local version own=$PWD/out/dotnet
  version=$(grep -m 1 -oE '[0-9]+\.[0-9]+' global.json)
  has_dotnet || use_dotnet "$own" && return 0
  if command -v apt-get >/dev/null && can_be_root; then
    say "looking for the .NET SDK $version among the system's packages"
    update_lists || true
    if apt-cache show "dotnet-sdk-$version" >/dev/null 2>&1; then install "dotnet-sdk-$version"; fi
    has_dotnet && return 0
  fi
  fetch_dotnet "$version" "$own" && use_dotnet "$own" && return 0
  say "the .NET SDK $version is missing; https://dotnet.microsoft.com/download tells how to install it"
  exit 1
}

# Without the setting, an SDK that is no package needs a library whose name differs between systems.
use_dotnet() {
  PATH=$1:$PATH DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 has_dotnet || return 1
  export PATH=$1:$PATH DOTNET_ROOT=$1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
}

# Downloads the newest SDK of a version from its maker. Nothing of it is unpacked unless it has the checksum that the maker publishes.
fetch_dotnet() {
  local version=$1 folder=$2 system files url sum
  case $(uname -sm) in
    'Linux x86_64') system=linux-x64 ;;
    'Linux aarch64') system=linux-arm64 ;;
    *) return 1 ;;
  esac
  agree "download the .NET SDK $version (about 230 MB) from Microsoft into $folder" || return 1
  command -v curl >/dev/null || install curl ca-certificates
  command -v curl >/dev/null || return 1
  # The newest release comes first, and after each file's address comes its checksum.
  files=$(download "https://builds.dotnet.microsoft.com/dotnet/release-metadata/$version/releases.json" | grep -oE '"(url|hash)": *"[^"]*"' | cut -d '"' -f 4)
  { read -r url && read -r sum; } < <(grep -A 1 -E "/dotnet-sdk-[0-9.]+-$system\.tar\.gz$" <<<"$files") || return 1

  # Unpacked beside its folder, so that an interruption leaves no half of an SDK there.
  local archive=$folder.tar.gz part=$folder.part
  rm -rf "$folder" "$part"
  mkdir -p "$part"
  if download "$url" >"$archive" && sha512sum --check --status <<<"$sum  $archive" && tar -xzf "$archive" -C "$part"; then
    mv "$part" "$folder"
  else
    say "the download is incomplete or has another checksum than the published one"
  fi
  rm -rf "$archive" "$part"
}

download() { curl --proto '=https' --proto-redir '=https' --fail --silent --show-error --location "$1"; }
