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

game_packages=(libgl1 libgl1-mesa-dri libfontconfig1 fonts-inter)

# Builds quietly, and shows the build's output only when it fails.
build() {
  local output
  output=$(dotnet build -v quiet "$@" 2>&1) || { echo "$output" >&2; return 1; }
}
