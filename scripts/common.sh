# Shared by ./play, ./test and ./dev.
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

command -v dotnet >/dev/null || { echo "Fernreach needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2; exit 1; }

# Installs the Debian packages that are missing when run as root, and otherwise says how to.
need_packages() {
  command -v dpkg-query >/dev/null || return 0
  local package missing=()
  for package in "$@"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0
  if [ "$(id -u)" = 0 ]; then
    apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "${missing[@]}" >/dev/null
  else
    echo "Some packages are missing. To install them: sudo apt-get install ${missing[*]}" >&2
  fi
}

# Each thread of a software renderer would keep a heap of its own, with what it has freed.
share_heaps() { export MALLOC_ARENA_MAX=2; }

game_packages=(libgl1 libgl1-mesa-dri libfontconfig1)
# For playing a real window with no monitor and no hands.
screen_packages=(xvfb xauth xdotool)

# Shows a command's output only when it fails.
quietly() {
  local output
  output=$("$@" 2>&1) || { echo "$output" >&2; return 1; }
}

# Whether the stamp is missing or older than something that the remaining arguments of find select.
is_stale() {
  [ ! -e "$1" ] || [ -n "$(find "$root"/{src,tools,tests} "$root"/Directory.* -newer "$1" "${@:2}" -print -quit)" ]
}

# build [PROJECT [CONFIGURATION]]: builds a project folder, or everything. When no code has changed it compiles only the content.
# The projects form a chain, so further build nodes would cost more to start than they save.
# With without_content set it leaves the content as it is.
build() {
  local project=${1:-.} configuration=${2:-Debug} stamps=$root/artifacts/stamps
  local stamp=$stamps/${project//[\/.]/-}-$configuration
  local compiler=$root/artifacts/bin/Content/${configuration,,}/Fernreach.Content.dll
  mkdir -p "$stamps"
  [ -e "$stamp" ] || echo "Building Fernreach; the first time takes a minute or two..." >&2
  if is_stale "$stamps/restored" \( -name '*.csproj' -o -name '*.props' \); then
    quietly dotnet restore "$root" -m:1 && touch "$stamps/restored" || return 1
  fi
  if is_stale "$stamp"; then
    touch "$stamp.begun"
    quietly dotnet build "$root/$project" -c "$configuration" -v quiet -m:1 --no-restore \
      ${without_content:+-p:CompileContent=false} && mv "$stamp.begun" "$stamp"
  elif [ -z "${without_content:-}" ] && [ -e "$compiler" ]; then
    quietly dotnet "$compiler" "$root" "$root/artifacts/content"
  fi
}
