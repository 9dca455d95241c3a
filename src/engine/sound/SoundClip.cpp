/*
 * Looks a name up in the art map and measures the file: an unknown name gives null, a file without
 * length leaves the defaults, silent for a second.
 */
#include "engine/sound/SoundClip.h"

#include "engine/pictures/ArtMap.h"
#include "engine/sound/SoundFile.h"

namespace engine {

std::shared_ptr<SoundClip> SoundClip::Read(Resources&, std::string_view path) {
    const auto known = Art()->Sound(path);
    if (!known)
        return nullptr;
    auto clip = std::make_shared<SoundClip>();
    if (const double seconds = SoundFile(known->File).Seconds(); seconds > 0) {
        clip->File = known->File;
        clip->Seconds = seconds;
        clip->Volume = known->Volume;
    }
    return clip;
}

} // namespace engine
