# cached.sh CHECKOUT ROOT CCACHE COMPILER ARGUMENTS...: compiles so that every checkout shares one cache. ROOT is the way
# from the build folder to the checkout.
checkout=$1/ root=$2/
shift 2

# A precompiled header keeps the full paths of the headers in it. By way of this link they hold in every checkout.
export PWD=/proc/self/cwd CCACHE_BASEDIR=/proc/self/cwd CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_INODECACHE=1
export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime

# Large pages save a quarter of clang's time.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864

for argument; do
    shift
    case $argument in *"$checkout"*) argument=${argument%%"$checkout"*}$root${argument#*"$checkout"} ;; esac
    set -- "$@" "$argument"
done

exec "$@"
