// What a script can ask.
#include "tactics/keywords/Keywords.h"

#include "engine/core/Random.h"

#include <algorithm>

namespace inn {

namespace {

using Words = TacticsLexer&;
using Context = TacticsContext&;

// "If … Then": all of them, and none is asked after one has failed.
ConditionPtr ParseGroup(Words words) {
    const auto group = std::make_shared<std::vector<ConditionPtr>>();
    while (words.PeekToken() != "Then") {
        if (!words.HasToken()) {
            words.Mistakes.push_back("[Tactics] If-Then mismatched");
            return nullptr;
        }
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

constexpr ConditionKeyword keywords[] = {
    {"Always", [](Words) { return When([](Context) { return true; }); }},
    {"If", ParseGroup},
    // "Dice 0" holds once in a hundred.
    {"Dice",
     [](Words words) {
         return When([chance = words.NextInt()](Context) { return SharedRandom().Next(100) <= chance; });
     }},
    // TODO(tactics): the other conditions
};

} // namespace

std::span<const ConditionKeyword> ConditionKeywords() { return keywords; }

} // namespace inn
