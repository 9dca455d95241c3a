/*
 * Maps stat kinds to the works and names that belong to them, and builds the label that sets
 * points brought beside points required. Nothing is stored; each function answers from its
 * arguments, or from the loaded specs for names.
 */
#include "heroes/stats/StatProcedure.h"

#include "data/SpecManagers.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "foundation/text/Format.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

ParamType StatProcedure::ConvertToParamType(ItemMainValueType type) {
    return ItemMainValueTypeExtension::ToParamType(type);
}

HeroMasteryType StatProcedure::ToMasteryType(ParamType type) {
    switch (type) {
    case ParamType::ExplorationPoint: return HeroMasteryType::Exploration;
    case ParamType::BlacksmithPoint: return HeroMasteryType::Blacksmith;
    case ParamType::CookPoint: return HeroMasteryType::Cook;
    case ParamType::AlchemyPoint: return HeroMasteryType::Alchemy;
    case ParamType::BuildPoint: return HeroMasteryType::Build;
    default: return HeroMasteryType::None;
    }
}

const Text& StatProcedure::ConvertParamTypeToUiNameString(ParamType paramType) {
    return Specs().StatNameSpec->FindByType(paramType);
}

std::string MasteryPointProcedure::GetRequiredPointLabel(int cur, int required, int memberCount,
                                                         int maxMemberCount, bool reducedByGuild) {
    std::string brought = Format("{0:n0}", cur);
    if (cur != required) {
        // Only a shortfall uses this colour. With 3 of 5 points and 2 of 4 members the 3 is red,
        // with 4 of 4 members orange. 7 of 5 is green whatever the member count, and an exact
        // match stays without a colour code.
        const BBCodeType lacking = memberCount < maxMemberCount ? BBCodeType::Red : BBCodeType::Orange;
        brought = BBCodeProcedure::SetBBCode(cur > required ? BBCodeType::Green : lacking, brought);
    }
    const std::string asked = Format("{0:n0}", required);
    return brought + "/" + (reducedByGuild ? BBCodeProcedure::SetBBCode(BBCodeType::Lemon, asked) : asked);
}

} // namespace inn
