# What ./run, ./test and ./bench share. Sourced from the project's root folder.

configuration=Release

# Compiled ahead, a program starts faster; only building it takes longer.
starts_fast=-p:PublishReadyToRun=true

fail() {
  echo "$1" >&2
  exit 1
}

# Runs a dotnet command that builds something. It has nothing to say unless it fails.
build() {
  local log errors
  log=$(dotnet "$@" -v quiet -nologo 2>&1) && return
  errors=$(grep ': error ' <<<"$log" | sort -u)
  echo "${errors:-$log}" >&2
  return 1
}

# Installs Debian packages, each named with a file that it brings: install_missing FILE:PACKAGE ...
install_missing() {
  command -v apt-get >/dev/null || return 0
  local pair missing=()
  for pair; do
    compgen -G "${pair%%:*}" >/dev/null || missing+=("${pair##*:}")
  done
  ((${#missing[@]})) || return 0
  local as_root=()
  ((EUID == 0)) || as_root=(sudo)
  echo "Installing ${missing[*]}" >&2
  { "${as_root[@]}" apt-get update && DEBIAN_FRONTEND=noninteractive "${as_root[@]}" apt-get install -y --no-install-recommends "${missing[@]}"; } >/dev/null ||
    echo "Could not install ${missing[*]}: going on without" >&2
}

install_fonts() {
  install_missing \
    '/usr/lib/*/libfontconfig.so.1:libfontconfig1' \
    '/usr/share/fonts/truetype/droid/*:fonts-droid-fallback' \
    '/usr/share/fonts/truetype/nanum/*:fonts-nanum'
}

install_window_libraries() {
  install_fonts
  install_missing \
    '/usr/lib/*/libGL.so.1:libgl1' \
    '/usr/lib/*/dri/*:libgl1-mesa-dri' \
    '/usr/lib/*/libX11.so.6:libx11-6' \
    '/usr/lib/*/libXrandr.so.2:libxrandr2' \
    '/usr/lib/*/libXinerama.so.1:libxinerama1' \
    '/usr/lib/*/libXcursor.so.1:libxcursor1' \
    '/usr/lib/*/libXi.so.6:libxi6' \
    '/usr/lib/*/libXtst.so.6:libxtst6' \
    '/usr/lib/*/libasound.so.2:libasound2'
}

# Whether anything below the given paths is newer than a file, build output aside.
is_changed_since() {
  local stamp=$1
  shift
  [[ ! -e $stamp || -n $(find "$@" \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit 2>/dev/null) ]]
}

# Publishes a program of src, and builds the content, as far as they changed: publish_program PROJECT FOLDER [dotnet's options]
publish_program() {
  local project=$1 folder=$2 content=artifacts/.content-built
  local code=$folder/.built
  shift 2
  mkdir -p content tests/content "$folder"
  if is_changed_since "$code" src Directory.*; then
    touch "$code.begun" "$content.begun"
    build publish "src/$project" -c "$configuration" -o "$folder" --use-current-runtime --self-contained false -p:PublishesContent=false "$@" || fail "$project does not build."
    mv "$code.begun" "$code"
    mv "$content.begun" "$content"
  elif is_changed_since "$content" content tests/content; then
    touch "$content.begun"
    dotnet "src/ContentBuilder/bin/$configuration/net10.0/ContentBuilder.dll" \
      content artifacts/content tests/content artifacts/test-content >&2 || fail 'The content does not build.'
    mv "$content.begun" "$content"
  fi
}

# Gives the programs that follow a screen of their own. It goes with this process, whatever program that has become.
use_virtual_screen() {
  install_missing /usr/bin/Xvfb:xvfb
  local number_file
  number_file=$(mktemp)
  setsid Xvfb -displayfd 3 -screen 0 1440x1440x24 -nolisten tcp -noreset 3>"$number_file" >/dev/null 2>&1 &
  setsid bash -c "tail --pid=$$ -f /dev/null; kill $!" >/dev/null 2>&1 &
  for _ in {1..100}; do
    [[ -s $number_file ]] && break
    sleep 0.05
  done
  [[ -s $number_file ]] || fail 'There is no display, and a virtual screen did not start.'
  DISPLAY=:$(<"$number_file")
  export DISPLAY
  rm "$number_file"
}
