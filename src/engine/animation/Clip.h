// What plays on an object for a while under one name: how long it lasts, what it moves, and which
// operations are called on the way. Figures show the frames that the art mapping has for its name.
//
// Clips come in sets, "<path>.clips.json":
//
//     {"Opening": {"Length": 0.8,
//                  "Events": [{"At": 0.5, "Call": "OnOpened"}],
//                  "Tracks": [{"Object": "DoorR", "Value": "Angles", "Keys": [[0, 0, 0, 0], [0.8, 0, 90,
//                  0]]}]}}
//
// With "From": "<path>" a set has the clips of another one too, unless it states its own of that name.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/List.h"
#include "engine/resources/Resources.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

NAMED_ENUM(ClipWrap, Once, Loop);
NAMED_ENUM(ClipValue, Position, Angles, Scale, Alpha); // local; a widget's alpha

struct ClipEvent {
    float At = 0; // seconds from the clip's start
    std::string Call;
    std::string With; // its argument, if it takes one
};

// A value's way through its keys, each a time and one or three numbers.
struct ClipTrack {
    std::string Object; // by name, the player's own or below it; empty: its own
    ClipValue Value = ClipValue::Position;
    List<List<float>> Keys;
};

struct Clip {
    float Length = 1;
    ClipWrap Wrap = ClipWrap::Once;
    bool IsGesture = false; // a figure that sits or lies stays so while it plays
    List<ClipEvent> Events; // by time
    List<ClipTrack> Tracks;
};

struct NamedClip {
    std::string Name;
    std::shared_ptr<const engine::Clip> Clip;
};

class ClipSet : public Resource {
public:
    std::vector<NamedClip> Clips;
    static std::shared_ptr<ClipSet> Read(Resources& files, std::string_view path);
};

} // namespace engine
