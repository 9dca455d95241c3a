// Lists of a hero's stats, a name and a value to a line. A template gives each a Grid and says how many lines
// it has room for:
//
//     {"From": "UI2/Hero/StatLines", "CurrentBaseStatUpdater": {"LineCount": 12}}
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <functional>
#include <span>
#include <string>
#include <vector>

namespace inn {

class HeroData;

NAMED_ENUM(CurrentBaseStatType, Summary, BattlePower, Battle, Resist, BattleSupport, Living);

struct CurrentBaseStatTypeProcedure {
    // In the order in which they are shown; none for BattlePower.
    static std::span<const ParamType> GetTypeList(CurrentBaseStatType type);
};

class StatLineList : public Component {
public:
    int LineCount = 0;
    std::vector<Ref<Label>> NameLabelList, ValueLabelList; // made when they are first filled

    virtual void Clear(); // all lines but the first

protected:
    using ValueText = std::function<std::string(ParamType)>;
    // As far as there are lines. MAX ends the list, and Invalid leaves a line blank.
    void Fill(const HeroData& hero, bool withBattlePower, std::span<const ParamType> types,
              const ValueText& valueOf);

private:
    void MakeLines();
    void SetLine(std::size_t line, std::string name, std::string value);
};

// As they are now.
class CurrentBaseStatUpdater : public StatLineList {
public:
    OptionalRef<Label> AbbreviationDescLabel; // Korean names need none

    void UpdateForm(const HeroData& heroData, CurrentBaseStatType type);
    void Clear() override;
};

// As they would be at another level of reinforcement, after the battle power.
class BaseStatUpdater : public StatLineList {
public:
    static const std::vector<ParamType> BattleParamTypes;

    std::string bbCode; // six digits that colour the values, or nothing

    void SetColor(std::string code) { bbCode = std::move(code); }
    void UpdateFrom(const HeroData& curHeroData, int reinforceLevel);
};

} // namespace inn
