/*
 * Looks up script words in the tables of all topics and turns the functions of their rows into
 * condition and action objects. A parser reads its arguments from the lexer and hands a closure to
 * When, WhenActor, AtOnce or Doing, which wrap it in one of the two private classes. Parsing thus
 * happens once, while the closures run whenever the script evaluates a condition or starts an
 * action. What they need later must be captured by value.
 */
#include "tactics/keywords/Keywords.h"

#include "tactics/TacticsContext.h"

namespace inn {

namespace {

class Condition : public TacticsConditionBase {
public:
    explicit Condition(std::function<bool(TacticsContext&)> holds) : holds(std::move(holds)) {}
    TacticsReturn Evaluate(TacticsContext& context) const override {
        return holds(context) ? TacticsReturn::Success : TacticsReturn::Failed;
    }

private:
    std::function<bool(TacticsContext&)> holds;
};

class Action : public TacticsActionBase {
public:
    Action(ActionStart start, ActionExecute execute) : start(std::move(start)), execute(std::move(execute)) {}
    TacticsReturn Start(TacticsContext& context) const override {
        // An empty start counts as Running, so an action made from procedures alone goes straight
        // on to Execute.
        return start ? start(context) : TacticsReturn::Running;
    }
    std::shared_ptr<TacticsActionProcessor> Execute(TacticsContext& context) const override {
        // Actions made by AtOnce have no execute and give no processor.
        return execute ? execute(context) : nullptr;
    }

private:
    ActionStart start;
    ActionExecute execute;
};

template <class Keyword>
const Keyword* Find(std::span<const Keyword> KeywordTable::* kind, std::string_view name) {
    // The first match wins, so a name used in two topics is found in the earlier one. Names must
    // match exactly, case included.
    for (const KeywordTable& table : {ControlKeywords(), CombatKeywords(), TravelKeywords(), InnKeywords()})
        for (const Keyword& keyword : table.*kind)
            if (keyword.Name == name)
                return &keyword;
    return nullptr;
}

} // namespace

ConditionPtr CreateCondition(TacticsLexer& words) {
    const std::string_view name = words.NextToken();
    if (const ConditionKeyword* const keyword = Find(&KeywordTable::Conditions, name))
        return keyword->Parse(words);
    // The name has been consumed by now, its arguments have not. The caller gets null here and
    // also when a known keyword's own parser fails.
    words.Mistakes.push_back("Failed to Condition class : '" + std::string(name));
    return nullptr;
}

const ActionKeyword* FindActionKeyword(std::string_view name) { return Find(&KeywordTable::Actions, name); }

ConditionPtr When(std::function<bool(TacticsContext&)> holds) {
    return std::make_unique<Condition>(std::move(holds));
}

ConditionPtr WhenActor(std::function<bool(HeroActor&)> holds) {
    // The owner is dereferenced unchecked, so the context must have one whenever such a condition
    // is evaluated.
    return When([holds = std::move(holds)](TacticsContext& context) { return holds(*context.OwnerActor); });
}

ActionPtr AtOnce(ActionStart start) { return Doing(std::move(start), {}); }
ActionPtr Doing(ActionExecute execute) { return Doing({}, std::move(execute)); }

ActionPtr Doing(ActionStart start, ActionExecute execute) {
    return std::make_unique<Action>(std::move(start), std::move(execute));
}

} // namespace inn
