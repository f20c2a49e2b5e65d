# Shared by ./run, ./test, ./dev and .ci/run, which set $root first.

game_packages=(
  libfontconfig1 fonts-noto-core fonts-noto-cjk fonts-noto-color-emoji
  libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2
)
test_packages=("${game_packages[@]}" xvfb xauth xdotool imagemagick)

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Starts a published program.
player=(
  env
  DOTNET_TC_CallCountThreshold=400 # hexadecimal: only what is really hot is compiled again
  MALLOC_ARENA_MAX=1               # a heap for each thread keeps the memory of freed pictures
  MALLOC_MMAP_THRESHOLD_=1000000   # and so do the gaps that sheets of sprites leave in a heap
  MALLOC_TRIM_THRESHOLD_=16000000  # else each frame gives its memory back to the system, and asks for it anew
  PULSE_LATENCY_MSEC=60            # the sound's own buffer is shorter than a garbage collection
  dotnet
)

fail() {
  echo "zund: $*" >&2
  exit 1
}

# Installs those of the given Debian packages that are missing. Other systems are left alone.
install_missing() {
  command -v dotnet >/dev/null || fail "the .NET 10 SDK is needed, but dotnet is not on the PATH."
  command -v dpkg-query >/dev/null || return 0
  local known package missing=() as_root=()
  known=$(dpkg-query -W -f '<${db:Status-Abbrev}${Package}>' "$@" 2>/dev/null) || true
  for package in "$@"; do
    [[ $known == *"<ii $package>"* ]] || missing+=("$package")
  done
  ((${#missing[@]})) || return 0
  if ((EUID != 0)); then
    sudo -n true 2>/dev/null || fail "some packages are missing. Run: sudo apt-get update && sudo apt-get install ${missing[*]}"
    as_root=(sudo)
  fi
  echo "Installing ${missing[*]}" >&2
  "${as_root[@]}" apt-get update -qq >&2
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "${missing[@]}" >/dev/null
}

# Says nothing unless the build fails.
quietly() {
  local log
  log=$("$@" -v q 2>&1) || { echo "$log" >&2; fail "the build failed."; }
}

build() { quietly dotnet build "$@"; }

# publish PROJECT FOLDER [MORE SOURCES]: a Release build in the folder, compiled ahead of time and with its art parsed,
# unless nothing has changed since the last. Whoever starts the game twice waits for the first build.
publish() (
  local stamp=$2/built
  local embedded=("$root"/content/*/{tables,terms,bundles}) # in the server
  mkdir -p "$2"
  exec 9>"$root/artifacts/publish.lock"
  ! command -v flock >/dev/null || flock 9
  [[ ! -f $stamp || -n $(find "$1" "${@:3}" "$root"/{src,Directory.*} "${embedded[@]}" "$root"/content/*/art -newer "$stamp" -print -quit) ]] || return 0
  [[ ! -t 2 ]] || echo "Building Zund..." >&2
  touch "$stamp.next"
  # Apart from the other builds, whose restore would have every library compiled again. The compiler's server outlives it, so
  # it must not hold the lock.
  quietly dotnet publish "$1" -c Release -o "$2" -p:PublishReadyToRun=true --artifacts-path "$root/artifacts/published" 9>&-
  dotnet "$2/Zund.Desktop.dll" bake
  mv "$stamp.next" "$stamp"
)
