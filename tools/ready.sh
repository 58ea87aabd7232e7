# What ./play and ./test share: getting a machine ready, and making only what changed. Sourced, with $root set.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en

# Says nothing unless the command fails.
quietly() {
  local said
  said=$("$@" 2>&1) || { echo "$said" >&2; return 1; }
}

# The shared libraries that the game opens by itself, and the Debian packages that hold them.
libraries='
  libGL.so.1       libgl1
  libEGL.so.1      libegl1
  libX11.so.6      libx11-6
  libXext.so.6     libxext6
  libXcursor.so.1  libxcursor1
  libXi.so.6       libxi6
  libXfixes.so.3   libxfixes3
  libXrandr.so.2   libxrandr2
  libXss.so.1      libxss1
  libasound.so.2   libasound2'

# Installs the packages of missing libraries, and any package named here whose program is missing.
need_libraries() {
  local missing=() known library package
  known=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p)
  while read -r library package; do
    [[ -z $library || $known == *"$library "* ]] || missing+=("$package")
  done <<<"$libraries"
  [[ " $* " != *" xvfb "* ]] || command -v Xvfb >/dev/null || missing+=(xvfb)
  ((${#missing[@]})) || return 0

  if ((EUID != 0)) || ! command -v apt-get >/dev/null; then
    echo "Tarnwel needs these packages. Please install them, then start this again:" >&2
    echo "  sudo apt-get install ${missing[*]}" >&2
    exit 1
  fi
  echo "Installing ${missing[*]} …" >&2
  export DEBIAN_FRONTEND=noninteractive
  apt-get update -qq >&2
  apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

need_dotnet() {
  [[ ! -x ${HOME:-}/.dotnet/dotnet ]] || PATH=$PATH:$HOME/.dotnet
  if ! command -v dotnet >/dev/null; then
    echo "Tarnwel needs the .NET SDK 10: https://dotnet.microsoft.com/download" >&2
    exit 1
  fi
  DOTNET_ROOT=$(readlink -f "$(type -P dotnet)")
  export DOTNET_ROOT=${DOTNET_ROOT%/*}
}

# Whether all that a start may depend on, the machine's libraries too, is as the last one left it. It spares every later look.
unchanged() { as_stamped ready "${everything[@]}"; }
# A player who may not write here goes without it.
remember() { { stamp ready "${everything[@]}"; } 2>/dev/null || true; }
everything=('Build/Tarnwel Made' 'Assets Engine settings tools /etc/ld.so.cache')

# if_changed NAME RESULTS SOURCES COMMAND…
# Runs COMMAND unless the results and the sources are as its last successful run left them. Whoever starts meanwhile waits for it.
if_changed() {
  local name=$1 results=$2 sources=$3 before; shift 3
  as_stamped "$name" "$results" "$sources" && return
  mkdir -p "$root/Build"
  (
    flock 9
    as_stamped "$name" "$results" "$sources" && exit
    echo "Making the $name …" >&2
    # Build servers outlive the command: they mustn't inherit the lock.
    quietly "$@" 9>&- || exit
    stamp "$name" "$results" "$sources"
  ) 9>"$root/Build/$name.lock"
}

# as_stamped NAME RESULTS SOURCES
# A stamp holds two sums: of the sources as they were before anything was made, so that one saved meanwhile counts as changed, and
# of the results. Here both are taken at once, to save time.
as_stamped() {
  local now; now=$(cat <(state "$3") <(state "$2"))
  before=${now%$'\n'*}
  [[ -f $root/Build/$1.stamp && $now == "$(<"$root/Build/$1.stamp")" ]]
}
stamp() { { echo "$before"; state "$2"; } >"$root/Build/$1.stamp"; }

# Sums up the names, dates and sizes of all files in these places: paths from the project's folder, which may have * in them.
state() {
  { cd "$root" && find $1 Directory.* \( -name obj -o -name bin \) -prune -o -type f -printf '%p %T@ %s\n' || true; } 2>/dev/null | cksum
}

make_game() {
  local data='Assets/Data.targets Assets/Streaming Assets/launcher_menu.json settings'
  if_changed game Build/Tarnwel "Assets/Scripts Engine tools/precompile $data" build_game
}

# Without machine code, as when the compiler's package can't be had, the game only starts more slowly.
build_game() {
  dotnet build "$root/Assets/Scripts" -c Release --nologo -v quiet || return
  dotnet build "$root/tools/precompile" --nologo -v quiet || true
}

make_pictures() {
  if_changed pictures 'Made/*.pak Made/*.pack Made/*.bytes Made/Sprites Made/Icons Made/UI Made/Materials Made/Music/*/*.png' \
    "tools/art tools/common Assets/Resources/Sprites $(shared_with art)" dotnet run -c Release --project "$root/tools/art"
}

make_sounds() {
  if_changed sounds 'Made/Sounds Made/Music/*.json Made/Music/*/*.flac' \
    "tools/sound tools/common settings/sounds.json $(shared_with sound)" dotnet run -c Release --project "$root/tools/sound"
}

# What a tool makes also changes with the game's sources that it is compiled with.
shared_with() { grep -oE '\.\./\.\./[^;"]+' "$root/tools/$1/$1.csproj" | cut -c7-; }
