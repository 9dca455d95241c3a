// Tunes the C library's heap for a game: the first touch of fresh memory costs more than decoding the
// picture that goes into it. From this call on, freed blocks are used again instead of being given back,
// and the heap grows by huge pages where the system has them. Further calls change nothing.
#pragma once

namespace engine {

void PrepareHeap();

} // namespace engine
