/*
 * Collects running times by key in named accumulators. A ProfileSection reads the clock when it is
 * made and again when it is destroyed, and passes the difference to its accumulator, which must
 * outlive it. Each accumulator has its own lock for its rows.
 */
#include "foundation/profiling/ProfileAccumulator.h"

#include "engine/platform/DeviceClock.h"

#include <algorithm>

namespace inn {

void AccumulateTable::Accumulate(float totalMilisecond) {
    ++Count;
    Total += totalMilisecond;
    // Times of 2 and 4 give a count of 2, a total of 6 and an average of 3.
    Average = Total / static_cast<float>(Count);
    Max = std::max(Max, totalMilisecond);
    Min = std::min(Min, totalMilisecond);
}

ProfileAccumulator& ProfileAccumulator::GetProfileAccumulator(const std::string& accumulatorName) {
    static std::mutex lock;
    static std::map<std::string, ProfileAccumulator> holder;
    std::lock_guard guard(lock);
    // The reference stays valid after unlocking, because a map does not move its elements when
    // others are added.
    return holder[accumulatorName];
}

void ProfileAccumulator::Accumulate(const std::string& key, float totalMillisecond) {
    std::lock_guard guard(lock);
    AccumulateTable& table = accumulateTableDictionary[key];
    table.Key = key;
    table.Accumulate(totalMillisecond);
}

ProfileSection ProfileAccumulator::CreateProfileSection(std::string key) {
    // Built directly in the caller's variable; a section cannot be copied, or one stretch would be
    // counted twice.
    return ProfileSection(std::move(key), *this);
}

void ProfileAccumulator::Clear() {
    std::lock_guard guard(lock);
    accumulateTableDictionary.clear();
}

std::vector<AccumulateTable> ProfileAccumulator::GetResult() const {
    std::lock_guard guard(lock);
    std::vector<AccumulateTable> tables;
    for (const auto& [key, table] : accumulateTableDictionary)
        tables.push_back(table);
    return tables;
}

ProfileSection::ProfileSection(std::string key, ProfileAccumulator& profileAccumulator)
    : key(std::move(key)), profileAccumulator(profileAccumulator), start(DeviceClock().RealSeconds()) {}

ProfileSection::~ProfileSection() { profileAccumulator.Accumulate(key, TotalMilliseconds()); }

float ProfileSection::TotalMilliseconds() const {
    // Subtracted as double before narrowing, so that a long uptime does not swallow short times.
    return static_cast<float>((DeviceClock().RealSeconds() - start) * 1000);
}

} // namespace inn
