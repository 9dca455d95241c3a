// Adds the processor time from here to the end of its scope to an accumulator, without what was spent
// waiting. The scope may span frames; then their work counts, too.
#pragma once

#include "foundation/profiling/ProfileAccumulator.h"

#include <ctime>

namespace inn {

class ProcessorSection {
public:
    ProcessorSection(std::string key, ProfileAccumulator& accumulator)
        : key(std::move(key)), accumulator(accumulator) {}
    ~ProcessorSection() {
        accumulator.Accumulate(key, static_cast<float>(std::clock() - start) * 1000 / CLOCKS_PER_SEC);
    }
    ProcessorSection(const ProcessorSection&) = delete;
    ProcessorSection& operator=(const ProcessorSection&) = delete;

private:
    std::string key;
    ProfileAccumulator& accumulator;
    std::clock_t start = std::clock();
};

} // namespace inn
