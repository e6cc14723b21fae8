#include "platform/device/Heap.h"

#include <cstdint>
#include <cstdlib>

#ifdef __GLIBC__

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

void device::tuneHeapForPictures() {
    // The room is address space only, until it is used.
    constexpr int kLargestBlock = 32 << 20, kRoom = 256 << 20;
    // NOLINTBEGIN(concurrency-mt-unsafe): it only tunes the allocator, under the lock of the allocator itself
    mallopt(M_MMAP_THRESHOLD, kLargestBlock);
    mallopt(M_TOP_PAD, kRoom);
    mallopt(M_ARENA_MAX, 1);
    // NOLINTEND(concurrency-mt-unsafe)

    // A block that the heap cannot hold yet makes it take that room.
    auto* const oldEnd = static_cast<char*>(sbrk(0));
    void* volatile block = std::malloc(kLargestBlock / 2);
    char* const firstPage = oldEnd - std::uintptr_t(oldEnd) % std::uintptr_t(getpagesize());
    if (const auto* end = static_cast<char*>(sbrk(0)); end > oldEnd) madvise(firstPage, end - firstPage, MADV_HUGEPAGE);
    std::free(block);
}

#else

void device::tuneHeapForPictures() {}

#endif
