// What heroes say while they are about the inn.
#pragma once

#include "data/presentation/SpeechSpec.h"
#include "data/tables/SpecMap.h"

#include <string>
#include <string_view>

namespace inn {

class SpeechSpecManager {
public:
    explicit SpeechSpecManager(std::string_view table);

    // Null where heroes of that personality say nothing then.
    const SpeechSpec* GetSpeechSpec(SpeechType type, std::string_view personality) const;
    // Chance decides whether something is said and what: one of the row's Speeches, or -1.
    int GetSpeechIndex(const SpeechSpec& spec) const;
    std::string GetSpeech(const SpeechSpec& spec, int speechIndex) const;

private:
    SpecLoader<SpeechSpec> specs;
    SpecMap<SpeechSpec, &SpeechSpec::Personality, &SpeechSpec::SpeechType> byPersonality{specs,
                                                                                         Repeated::Replaces};
};

} // namespace inn
