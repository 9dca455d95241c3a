#include "engine/platform/Heap.h"

#include <cstdlib>
#include <utility>

#include <malloc.h>
#include <sys/mman.h>

namespace engine {

void PrepareHeap() {
    constexpr int reserved = 512 << 20; // addresses only, until they are used
    constexpr int hugePage = 2 << 20;

    static bool isPrepared = false;
    if (std::exchange(isPrepared, true) || mallopt(M_TRIM_THRESHOLD, 2 * reserved) != 1)
        return; // a sanitizer has a heap of its own

    // One block makes the heap grow that far; the advice stays with its addresses.
    mallopt(M_MMAP_MAX, 0);
    if (void* const block = std::aligned_alloc(hugePage, reserved)) {
        madvise(block, reserved, MADV_HUGEPAGE);
        std::free(block);
    }
}

} // namespace engine
