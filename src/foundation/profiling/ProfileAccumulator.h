// How often and how long pieces of code run, by key. For developers, on any thread:
//
//     const ProfileSection section("Path finding"); // until the end of the scope
//     ...
//     for (const AccumulateTable& row : ProfileAccumulator::Default().GetResult()) …
#pragma once

#include "foundation/Names.h"

#include <map>
#include <mutex>
#include <string>
#include <vector>

namespace inn {

// The times of one key, in milliseconds.
struct AccumulateTable {
    std::string Key;
    float Average = 0;
    float Max = -2147483648.0f;
    float Min = 2147483648.0f;
    float Total = 0;
    int Count = 0;

    void Accumulate(float totalMilisecond);
};

class ProfileSection;

class ProfileAccumulator {
public:
    // The one of that name, made at the first call. It lives as long as the program.
    static ProfileAccumulator& GetProfileAccumulator(const std::string& accumulatorName);
    static ProfileAccumulator& Default() { return GetProfileAccumulator("Default"); }

    void Accumulate(const std::string& key, float totalMillisecond);
    void Clear();
    std::vector<AccumulateTable> GetResult() const; // by key

    // --- Not used by the game yet
    ProfileSection CreateProfileSection(std::string key);

private:
    mutable std::mutex lock;
    std::map<std::string, AccumulateTable> accumulateTableDictionary;
};

// Measures from here to the end of its scope.
class ProfileSection {
public:
    explicit ProfileSection(std::string key,
                            ProfileAccumulator& profileAccumulator = ProfileAccumulator::Default());
    ~ProfileSection();
    ProfileSection(const ProfileSection&) = delete;
    ProfileSection& operator=(const ProfileSection&) = delete;

    float TotalMilliseconds() const;

private:
    std::string key;
    ProfileAccumulator& profileAccumulator;
    double start;
};

} // namespace inn
