/*
 * Finds the row of a hero's voice for the reader's language, then maps a HeroVoiceType to the
 * column with the sound's name. A voice that is "none" or unknown ends as a null row or an empty
 * text, so callers need no check of their own before asking by name.
 */
#include "data/presentation/SoundSpecManagers.h"

#include "data/SpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"

namespace inn {

// Indexed by the number of a HeroVoiceType, so the order must match that enum: Skill is 0, Train
// is 12. A new type needs its entry at the same place.
static constexpr Text HeroVoiceSpec::* sounds[] = {
    &HeroVoiceSpec::Skill,    &HeroVoiceSpec::Die,      &HeroVoiceSpec::Revive,    &HeroVoiceSpec::Picking1,
    &HeroVoiceSpec::Picking2, &HeroVoiceSpec::Picking3, &HeroVoiceSpec::Picking4,  &HeroVoiceSpec::Picking5,
    &HeroVoiceSpec::Picking6, &HeroVoiceSpec::Enhance,  &HeroVoiceSpec::Transcend, &HeroVoiceSpec::SkillUp,
    &HeroVoiceSpec::Train,
};

const HeroVoiceSpec* HeroVoiceSpecManager::GetVoiceSpec(std::string_view specName) const {
    return SpecItemStringNullChecker::isNone(specName) ? nullptr
                                                       : byName.Find(Specs().Reader.Language, specName);
}

Text HeroVoiceSpecManager::GetVoiceSoundSourceName(std::string_view specName, HeroVoiceType type) const {
    const HeroVoiceSpec* const spec = GetVoiceSpec(specName);
    return spec ? GetVoiceSoundSourceName(*spec, type) : "";
}

Text HeroVoiceSpecManager::GetVoiceSoundSourceName(const HeroVoiceSpec& spec, HeroVoiceType type) const {
    const auto index = static_cast<std::size_t>(type);
    // The range check comes first, as it guards the array access; a negative type wraps to a huge
    // index and is caught too.
    return index >= std::size(sounds) || SpecItemStringNullChecker::isNone(spec.*sounds[index])
               ? Text("")
               : spec.*sounds[index];
}

std::vector<Text> HeroVoiceSpecManager::GetVoiceSounceSourceNamesList(const HeroVoiceSpec& spec) const {
    std::vector<Text> names;
    // Copies the columns unchanged, so "none" stays in the list here.
    for (const auto sound : sounds)
        names.push_back(spec.*sound);
    return names;
}

} // namespace inn
