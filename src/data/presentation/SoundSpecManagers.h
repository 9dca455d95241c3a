// Music, the loudness of sounds, the sounds of taps, and the voices of heroes.
#pragma once

#include "data/presentation/SoundSpecs.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>
#include <vector>

namespace inn {

class BGMSpecManager {
public:
    explicit BGMSpecManager(std::string_view table) : specs(table) {}

    std::span<const BGMSpec> GetList() const { return specs.Rows(); }

private:
    SpecLoader<BGMSpec> specs;
};

class SoundSourceSettingSpecManager {
public:
    explicit SoundSourceSettingSpecManager(std::string_view table) : specs(table) {}

    // Null where the sound has no settings.
    const SoundSourceSettingSpec* FindByName(std::string_view name) const { return byName.Find(name); }

private:
    SpecLoader<SoundSourceSettingSpec> specs;
    SpecMap<SoundSourceSettingSpec, &SoundSourceSettingSpec::UniqueName> byName{specs, Repeated::Replaces};
};

class LevelPickingSoundSpecManager {
public:
    explicit LevelPickingSoundSpecManager(std::string_view table) : specs(table) {}

    std::vector<const LevelPickingSoundSpec*> FindSoundList(std::string_view levelName) const {
        return specs.AllWhere(
            [&](const LevelPickingSoundSpec& sound) { return sound.LevelName == levelName; });
    }

    // --- Not used by the game yet
    // Null where nothing is heard.
    const LevelPickingSoundSpec* FindByLevelAndPickingType(std::string_view levelName,
                                                           PickingObjectType type) const {
        return byTarget.Find(levelName, type);
    }

private:
    using Spec = LevelPickingSoundSpec;
    SpecLoader<Spec> specs;
    SpecMap<Spec, &Spec::LevelName, &Spec::Type> byTarget{specs, Repeated::Replaces};
};

// Voices are in the reader's language. "none" and the names of voices that do not exist are silent.
class HeroVoiceSpecManager {
public:
    explicit HeroVoiceSpecManager(std::string_view table) : specs(table) {}

    const HeroVoiceSpec* GetVoiceSpec(std::string_view specName) const;
    // Empty where nothing is heard.
    Text GetVoiceSoundSourceName(std::string_view specName, HeroVoiceType type) const;
    Text GetVoiceSoundSourceName(const HeroVoiceSpec& spec, HeroVoiceType type) const;
    // For each HeroVoiceType, also those that are silent.
    std::vector<Text> GetVoiceSounceSourceNamesList(const HeroVoiceSpec& spec) const;

private:
    SpecLoader<HeroVoiceSpec> specs;
    SpecMap<HeroVoiceSpec, &HeroVoiceSpec::Language, &HeroVoiceSpec::UniqueName> byName{specs,
                                                                                        Repeated::Replaces};
};

} // namespace inn
