/*
 * Counts this thread's calls of the replaced operator new in a thread-local counter, so that what
 * other threads allocate meanwhile stays out of the figure.
 */
#include "AllocationCount.h"

#include <cstdlib>
#include <new>

namespace {

thread_local std::size_t allocations = 0;

}  // namespace

std::size_t allocationCount() {
    return allocations;
}

[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    // malloc may answer a size of 0 with null, which would be taken for exhausted memory, so one
    // byte is asked for.
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}

[[gnu::noinline]] void operator delete(void* memory) noexcept {
    std::free(memory);
}

[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}
