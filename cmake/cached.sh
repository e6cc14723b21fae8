# cached.sh CHECKOUT CCACHE COMPILER ARGUMENTS...: compiles so that every checkout shares one cache.

export CCACHE_BASEDIR="$1" CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_INODECACHE=1
export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
shift

# ccache counts an outdated precompiled header among the inputs of its successor, which a fresh checkout then does not
# find. The one that it makes instead differs (g++ never writes the same twice), and so every file after it misses too.
for argument; do
    case $argument in *.gch) rm -f "$argument" ;; esac
done

exec "$@"
