/*
 * Turns the numbers of items into display text, as a plain number or a percentage depending on the
 * kind of value. The two defaults are opposite: an option that is not listed becomes a percentage,
 * a main value that is not listed a plain number.
 */
#include "data/items/ItemValueTexts.h"

#include "data/items/ItemSpecs.h"
#include "foundation/text/Format.h"

#include <cmath>

namespace inn {

// Expects a fraction: 0.055 becomes "5.5%" and 1 becomes "100%".
static std::string Percentage(float value) { return Format("{0:0.##}%", value * 100); }

std::string ItemGenOptionSpecExtension::GetValueStringForUI(const ItemGenOptionSpec& optionSpec,
                                                            float value) {
    switch (optionSpec.ParamType) {
    case ParamType::PhysicalAtk:
    case ParamType::MagicalAtk:
    case ParamType::HP:
    case ParamType::PhysicalAC:
    // The floor drops the fraction, so 119.6 shows as 119 and not as 120.
    case ParamType::MagicalAC: return Format("{0:n0}", std::floor(value));
    default: return Percentage(value);
    }
}

std::string ItemMainValueTypeExtension::GetValueStringForUI(ItemMainValueType type, float value) {
    switch (type) {
    case ItemMainValueType::Critical:
    case ItemMainValueType::Atk_Multiply:
    case ItemMainValueType::HP_Multiply:
    case ItemMainValueType::AC_Multiply:
    case ItemMainValueType::CriticalDmg_Addition: return Percentage(value);
    default: return Format("{0:#,##0.##}", value);
    }
}

} // namespace inn
