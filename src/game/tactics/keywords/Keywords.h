// The words of the tactics language. A keyword is a row: its name, and a function that reads its arguments
// and makes the condition or the action.
//
//     {"Dice", [](TacticsLexer& words) {
//          return When([chance = words.NextInt()](TacticsContext&) { return Roll() <= chance; }); }},
//     {"Wait", [](const TacticsLabels&, TacticsLexer& words) {
//          return Doing([seconds = words.NextFloat()](TacticsContext&) {
//              return TacticsActionProcessor::Of(ActionProcWait(seconds)); }); }},
//
// Read several arguments in statements of their own, in their order.
#pragma once

#include "engine/core/Object.h"
#include "tactics/TacticsActionProcessor.h"
#include "tactics/script/Tactics.h"
#include "tactics/script/TacticsLexer.h"

#include <functional>
#include <map>
#include <span>

namespace inn {

class HeroActor;

using TacticsLabels = std::map<std::string, int, std::less<>>; // the statement that each stands before
using ConditionPtr = std::unique_ptr<TacticsConditionBase>;
using ActionPtr = std::unique_ptr<TacticsActionBase>;

struct ConditionKeyword {
    std::string_view Name;
    ConditionPtr (*Parse)(TacticsLexer& words); // none drops the script
};

struct ActionKeyword {
    std::string_view Name;
    ActionPtr (*Parse)(const TacticsLabels& labels, TacticsLexer& words); // none drops the statement
};

struct KeywordTable {
    std::span<const ConditionKeyword> Conditions;
    std::span<const ActionKeyword> Actions;
};

// --- By topic, each in its own source
KeywordTable ControlKeywords();
KeywordTable CombatKeywords();
KeywordTable TravelKeywords();
KeywordTable InnKeywords();

// The next keyword with its arguments. None for an unknown one, which is noted in the lexer's Mistakes.
ConditionPtr CreateCondition(TacticsLexer& words);
const ActionKeyword* FindActionKeyword(std::string_view name);

// --- What the rows make
using ActionStart = std::function<TacticsReturn(TacticsContext&)>;
using ActionExecute = std::function<std::shared_ptr<TacticsActionProcessor>(TacticsContext&)>;

ConditionPtr When(std::function<bool(TacticsContext&)> holds);
ConditionPtr WhenActor(std::function<bool(HeroActor&)> holds);
ActionPtr AtOnce(ActionStart start);
ActionPtr Doing(ActionExecute execute);
ActionPtr Doing(ActionStart start, ActionExecute execute); // where start answers Running
// To within a step of what is found for the character. It fails where nothing is.
ActionPtr WalkingUpTo(const std::function<Ref<Object>(HeroActor&)>& find);

// Short words for the tables.
namespace keyword {

using Labels = const TacticsLabels&;
using Words = TacticsLexer&;
using Context = TacticsContext&;

// Conditions without arguments.
template <auto Question> ConditionPtr Asks(Words) { return WhenActor(Question); }
template <bool Holds> ConditionPtr Constant(Words) {
    return When([](Context) { return Holds; });
}

inline TacticsReturn RunIf(bool canBegin) {
    return canBegin ? TacticsReturn::Running : TacticsReturn::Failed;
}

template <class... Procedure> std::shared_ptr<TacticsActionProcessor> Chain(Context) {
    return TacticsActionProcessor::Of(Procedure()...);
}

// An action without arguments, which is only its procedures.
template <class... Procedure> ActionPtr Plain(Labels, Words) { return Doing(Chain<Procedure...>); }

} // namespace keyword

} // namespace inn
