#include "data/world/HeroActorSpecManager.h"

namespace inn {

HeroActorSpecManager::HeroActorSpecManager(std::string_view table) : specs(table) {
    for (HeroActorSpec& actor : specs.Rows()) {
        actor.SoundNames = {actor.WalkSoundR, actor.WalkSoundL,    actor.RunSoundR,     actor.RunSoundL,
                            actor.SitSound,   actor.StandUpSoundR, actor.StandUpSoundL, actor.DownSound};
        actor.SoundCount = static_cast<int>(actor.SoundNames.size());
    }
}

} // namespace inn
