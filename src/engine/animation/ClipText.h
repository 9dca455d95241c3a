// Clips from a text that lies in no file of the content folder.
#pragma once

#include "engine/animation/Clip.h"

namespace engine {

// The path is the set's own, which it cannot build on. Throws where the text is no set of clips.
std::shared_ptr<ClipSet> ReadClipSet(Resources& files, std::string_view path, const std::string& text);

} // namespace engine
