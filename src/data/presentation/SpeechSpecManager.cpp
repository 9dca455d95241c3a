/*
 * Chooses what a hero says in three steps: GetSpeechSpec finds the row, GetSpeechIndex rolls for a
 * line, and GetSpeech turns that index into text in the reader's language. The index is only good
 * for the row it was rolled for.
 */
#include "data/presentation/SpeechSpecManager.h"

#include "data/SpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Random.h"

namespace inn {

SpeechSpecManager::SpeechSpecManager(std::string_view table) : specs(table) {
    for (SpeechSpec& spec : specs.Rows()) {
        // Empty columns are skipped, so an index counts the filled ones: with Speech1 and Speech3
        // filled, index 1 is Speech3.
        for (const Text& speech : {spec.Speech1, spec.Speech2, spec.Speech3, spec.Speech4, spec.Speech5,
                                   spec.Speech6, spec.Speech7, spec.Speech8, spec.Speech9, spec.Speech10}) {
            if (!speech.IsEmpty())
                spec.Speeches.push_back(speech);
        }
    }
}

const SpeechSpec* SpeechSpecManager::GetSpeechSpec(SpeechType type, std::string_view personality) const {
    return SpecItemStringNullChecker::isNone(personality) ? nullptr : byPersonality.Find(personality, type);
}

int SpeechSpecManager::GetSpeechIndex(const SpeechSpec& spec) const {
    // The roll is against the row's rate: at 0.3, about three calls in ten get a line.
    if (spec.Speeches.empty() || LooseRandom().Value() > spec.SpeechRate)
        return -1;
    return LooseRandom().Range(0, static_cast<int>(spec.Speeches.size()));
}

std::string SpeechSpecManager::GetSpeech(const SpeechSpec& spec, int speechIndex) const {
    // The -1 for silence becomes a huge unsigned number, fails the comparison and gives an empty
    // text.
    const auto index = static_cast<std::size_t>(speechIndex);
    return index < spec.Speeches.size() ? Specs().SpeechLang->FindByName(spec.Speeches[index]) : "";
}

} // namespace inn
