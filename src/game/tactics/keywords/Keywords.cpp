#include "tactics/keywords/Keywords.h"

#include <algorithm>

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
        return start ? start(context) : TacticsReturn::Running;
    }
    std::shared_ptr<TacticsActionProcessor> Execute(TacticsContext& context) const override {
        return execute ? execute(context) : nullptr;
    }

private:
    ActionStart start;
    ActionExecute execute;
};

template <class Keyword> const Keyword* Find(std::span<const Keyword> keywords, std::string_view name) {
    const auto found = std::ranges::find(keywords, name, &Keyword::Name);
    return found == keywords.end() ? nullptr : &*found;
}

} // namespace

ConditionPtr CreateCondition(TacticsLexer& words) {
    const std::string_view name = words.NextToken();
    if (const ConditionKeyword* const keyword = Find(ConditionKeywords(), name))
        return keyword->Parse(words);
    words.Mistakes.push_back("Failed to Condition class : '" + std::string(name));
    return nullptr;
}

const ActionKeyword* FindActionKeyword(std::string_view name) {
    // TODO(tactics): the table of the inn's life and work stands beside this one
    for (const std::span<const ActionKeyword> table : {ControlActionKeywords()})
        if (const ActionKeyword* const keyword = Find(table, name))
            return keyword;
    return nullptr;
}

ConditionPtr When(std::function<bool(TacticsContext&)> holds) {
    return std::make_unique<Condition>(std::move(holds));
}
ActionPtr AtOnce(ActionStart start) { return Doing(std::move(start), {}); }
ActionPtr Doing(ActionExecute execute) { return Doing({}, std::move(execute)); }

ActionPtr Doing(ActionStart start, ActionExecute execute) {
    return std::make_unique<Action>(std::move(start), std::move(execute));
}

} // namespace inn
