// The words that steer a script, and those that pass the time.
#include "tactics/keywords/Keywords.h"

#include "engine/core/Random.h"
#include "foundation/text/Unicode.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/WaitProcedures.h"
#include "world/actors/HeroActor.h"

#include <algorithm>

namespace inn {

namespace {

using namespace keyword;

// --- Conditions

// "If … Then": all of them, and none is asked after one has failed.
ConditionPtr ParseGroup(Words words) {
    // The closure below ends up in a std::function, which must be copyable, and a vector of
    // unique_ptr is not, so the group is held through a shared_ptr.
    const auto group = std::make_shared<std::vector<ConditionPtr>>();
    // Peeking leaves "Then" unread for the line after the loop. A nested "If" reads its own "Then"
    // in its own call, so the outer loop goes on with the words behind it.
    while (words.PeekToken() != "Then") {
        if (!words.HasToken()) {
            words.Mistakes.push_back("[Tactics] If-Then mismatched");
            return nullptr;
        }
        // An unknown word has been noted by CreateCondition and is left out. A group that ends up
        // empty holds, as all_of does over nothing.
        if (ConditionPtr condition = CreateCondition(words))
            group->push_back(std::move(condition));
    }
    words.NextToken();
    return When([group](Context context) {
        return std::ranges::all_of(*group, [&](const ConditionPtr& each) {
            return each->Evaluate(context) == TacticsReturn::Success;
        });
    });
}

constexpr ConditionKeyword conditions[] = {
    {"Always", Constant<true>},
    {"If", ParseGroup},
    // "Dice 0" holds once in a hundred.
    {"Dice",
     [](Words words) {
         // The number is read once, while parsing; the roll is made anew at every evaluation.
         // "Dice 30" holds for the rolls 0 to 30, which is 31 in a hundred.
         return When([chance = words.NextInt()](Context) { return SharedRandom().Next(100) <= chance; });
     }},
};

// --- Actions

ActionPtr ParseGoTo(Labels labels, Words words) {
    const std::string label = words.NextName();
    // Labels are resolved while parsing, so the map must already hold those that stand further
    // down the script.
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
    // The flag may be left out and is then false; HasToken has to be asked before NextBool reads.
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

template <class Procedure> ActionPtr ParseSeconds(Labels, Words words) {
    // Each execution builds a new Procedure from the seconds read at parsing.
    return Doing(
        [seconds = words.NextFloat()](Context) { return TacticsActionProcessor::Of(Procedure(seconds)); });
}

ActionPtr ParseRandomWait(Labels, Words words) {
    const float one = words.NextFloat();
    const float other = words.NextFloat();
    return Doing([=](Context) {
        // The two bounds may come in either order: "RandomWait 5 2" passes 2 and 5, just as
        // "RandomWait 2 5" does.
        return TacticsActionProcessor::Of(ActionProcRandomWait(std::min(one, other), std::max(one, other)));
    });
}

constexpr ActionKeyword actions[] = {
    {"GoTo", ParseGoTo},
    {"Reset", [](Labels, Words) { return AtOnce([](Context) { return TacticsReturn::Success; }); }},
    {"ChangeTactics", ParseChangeTactics},
    {"Idle", Plain<ActionProcIdle>},
    {"Stand", Plain<ActionProcStand>},
    {"Stay", ParseSeconds<ActionProcStay>},
    {"Wait", ParseSeconds<ActionProcWait>},
    {"RandomWait", ParseRandomWait},
    {"Wandering", Plain<ActionProcWandering>},
};

} // namespace

KeywordTable ControlKeywords() { return {conditions, actions}; }

} // namespace inn
