// The actions that steer a script, move its character and let it fight.
#include "tactics/keywords/Keywords.h"

#include "foundation/text/Unicode.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"

namespace inn {

namespace {

using Labels = const TacticsLabels&;
using Words = TacticsLexer&;
using Context = TacticsContext&;

ActionPtr ParseGoTo(Labels labels, Words words) {
    const std::string label = words.NextName();
    const auto found = labels.find(label);
    if (found == labels.end()) {
        words.Mistakes.push_back("[Tactics] Failed to find label('" + label + "'");
        return nullptr;
    }
    return AtOnce([index = found->second](Context context) {
        context.Index = index;
        return TacticsReturn::SetIndex;
    });
}

ActionPtr ParseChangeTactics(Labels, Words words) {
    const std::string name = words.NextName();
    const bool clearAttachments = words.HasToken() && words.NextBool();
    return AtOnce([name, clearAttachments](Context context) {
        if (context.interruptFlag != InterruptFlagType::None) // the script that was called for goes first
            return TacticsReturn::Success;
        if (IsWord(name, "default"))
            context.OwnerActor->HeroData->StartTactics();
        else
            context.StartTactics(name, clearAttachments);
        return TacticsReturn::Success;
    });
}

constexpr ActionKeyword keywords[] = {
    {"GoTo", ParseGoTo},
    {"Reset", [](Labels, Words) { return AtOnce([](Context) { return TacticsReturn::Success; }); }},
    {"ChangeTactics", ParseChangeTactics},
    // TODO(tactics): SetTarget, and the actions that move, wait and fight
};

} // namespace

std::span<const ActionKeyword> ControlActionKeywords() { return keywords; }

} // namespace inn
