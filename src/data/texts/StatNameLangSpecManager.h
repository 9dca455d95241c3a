// The names of the values that heroes and items have, in the reader's language.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/texts/TextSpecs.h"
#include "wire/types/Items.h"

#include <string>
#include <string_view>

namespace inn {

struct PassiveSkillSpec;

class StatNameLangSpecManager {
public:
    explicit StatNameLangSpecManager(std::string_view table);

    bool Contains(ParamType pType) const { return byType.Find(pType) != nullptr; }
    // Throws where the value has no name. A name that is not translated is empty.
    const Text& FindByType(ParamType pType) const;
    // What the skill raises and by how much, "HP +12%".
    std::string GetStringOfPassiveSkill(const PassiveSkillSpec& pSpec, bool isBlue) const;

private:
    SpecLoader<StatNameLangSpec> specs;
    SpecMap<StatNameLangSpec, &StatNameLangSpec::ParamType> byType;
};

namespace ItemMainValueTypeExtension {
ParamType ToParamType(ItemMainValueType type); // Invalid for what raises no stat
const Text& GetValueNameStringForUI(ItemMainValueType type);
} // namespace ItemMainValueTypeExtension

} // namespace inn
