#include "engine/animation/Clip.h"

#include "engine/animation/ClipText.h"
#include "engine/records/Derive.h"
#include "engine/records/JsonValue.h"

#include <algorithm>
#include <stdexcept>

DESCRIBE(engine::ClipEvent);
DESCRIBE(engine::ClipTrack);
DESCRIBE(engine::Clip);

namespace engine {

namespace {

void Check(const Clip& clip, const std::string& name) {
    const auto demand = [&](bool isMet, const char* what) {
        if (!isMet)
            throw std::runtime_error("The clip " + name + " " + what);
    };
    demand(clip.Length > 0, "has no length");
    for (const ClipTrack& track : clip.Tracks) {
        const int numbers = track.Value == ClipValue::Alpha ? 2 : 4;
        demand(!track.Keys.IsEmpty(), "has a track without keys");
        for (const List<float>& key : track.Keys)
            demand(key.Count() == numbers, "has a key with too many or too few numbers");
        demand(std::ranges::is_sorted(track.Keys, {}, [](const List<float>& key) { return key[0]; }),
               "has keys that are not in the order of time");
    }
}

} // namespace

std::shared_ptr<ClipSet> ClipSet::Read(Resources& files, std::string_view path) {
    const auto text = files.Bytes(std::string(path) + ".clips.json");
    return text ? ReadClipSet(files, path, *text) : nullptr;
}

std::shared_ptr<ClipSet> ReadClipSet(Resources& files, std::string_view path, const std::string& text) {
    auto set = std::make_shared<ClipSet>();
    const JsonValue whole = JsonValue::Parse(text);
    if (const auto from = whole["From"].As<std::string>(); !from.empty())
        if (const auto base = from != path ? files.Load<ClipSet>(from) : nullptr)
            set->Clips = base->Clips;
    for (const auto& [name, json] : whole.Members()) {
        if (name == "From")
            continue;
        std::erase_if(set->Clips, [&](const NamedClip& known) { return known.Name == name; });
        auto clip = std::make_shared<Clip>(json.As<Clip>());
        Check(*clip, name);
        for (ClipEvent& event : clip->Events)
            event.At = std::clamp(event.At, 0.0f, clip->Length);
        std::ranges::stable_sort(clip->Events, {}, &ClipEvent::At);
        set->Clips.push_back({name, std::move(clip)});
    }
    return set;
}

} // namespace engine
