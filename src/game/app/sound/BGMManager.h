// The game's music: one track at a time, which gives way to the next over a moment. A track goes on
// unheard, and is further on when it comes back.
//
//     SceneObjects().SoundControl->BGMManager.PlayBGM(BGMType::Tavern);
//
// The sound root owns it. The title's track is there from the start, the others once LoadBGMs has ended;
// a track that is missing leaves its place to the tavern's.
#pragma once

#include "app/sound/SoundSource.h"
#include "data/presentation/SoundSpecs.h"
#include "engine/core/Routine.h"

#include <map>

namespace inn {

class BGMManager {
public:
    void Init(Object& soundRoot);
    Routine LoadBGMs();
    Routine WaitLoadBGMs();

    // Also applies the player's switch for music.
    void PlayBGM(BGMType type);

    // Which of its two tracks the dungeons' view plays.
    BGMType GetScenarioDungeonBGMType() const { return scenarioDungeonBGMType; }
    void SetScenarioDungeonBGMType(BGMType type) { scenarioDungeonBGMType = type; }
    void InitScenarioDungeonBGMType(bool isForHonor) {
        scenarioDungeonBGMType = isForHonor ? BGMType::ScenarioHonorDungeon : BGMType::ScenarioDungeon;
    }

private:
    void Add(const BGMSpec& spec, std::shared_ptr<const SoundClip> clip);
    void ChangeBGM(const SoundSourceAndVolume& next);

    Ref<Object> root;
    std::map<BGMType, SoundSourceAndVolume> tracks;
    Ref<SoundSource> current;
    bool loadDone = false;
    BGMType scenarioDungeonBGMType = BGMType::Tavern;
};

} // namespace inn
