#include "data/texts/LangSpecManager.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/tables/SpecDraws.h"
#include "data/texts/Qualified.h"
#include "foundation/text/BBCodeType.h"

#include <algorithm>

namespace inn {

namespace {

constexpr std::string_view userMark = "%USERID%";

std::string WithUserName(std::string text) {
    auto at = text.find(userMark);
    if (at == std::string::npos)
        return text;
    const std::string name = Format("[{1}]{0}[-]", Specs().Reader.UserName, GetBBCode(BBCodeType::Green));
    for (; at != std::string::npos; at = text.find(userMark, at + name.size()))
        text.replace(at, userMark.size(), name);
    return text;
}

} // namespace

LangSpecManager::LangSpecManager(std::string_view table)
    : specs(table),
      byName(specs, Repeated::IsLeft, "[" + std::string(table) + "] Duplicated Row name : '{0}'") {
    for (const LangSpec& row : specs.Rows()) {
        if (row.UniqueName.IsMissing()) // so that it can be found among hundreds
            LoggerYelt::Error("name lang spec UniqueName is Null! Korean Content : {0}", row.Korean);
    }
}

std::string LangSpecManager::FindByName(std::string_view uniqueName) const {
    const LangSpec* const row = byName.Find(uniqueName);
    return row ? WithUserName(Translated(*row)) : "";
}

std::string LangSpecManager::FindRandomly() const {
    const LangSpec* const row = PickRandomly(specs.GetAllSpecList());
    return row ? FindByName(row->UniqueName) : "";
}

const Text& LangSpecManager::Translated(const LangSpec& row) const {
    return FirstOf(TextIn(row, Specs().Reader.Language), row.English, row.Korean);
}

std::string ItemNameLangSpecManager::FindByName(std::string_view uniqueName, const ItemInstance* item) const {
    const std::string name = FindByName(uniqueName);
    if (!item || !item->HasBaseSpec())
        return name;
    if (item->BaseSpec().UserCreated)
        return Format(name, item->SuperGrandSlammerName);
    const int quality =
        std::min(static_cast<int>(item->InnerGrade), static_cast<int>(ItemInnerGrade::Grade6));
    if (quality <= 0 || !ItemGenSpecManager::IsEquipment(item->BaseSpec()))
        return name;
    return Qualified(Specs().ItemKindLang->FindByName(Format("MainValueFactor_{0}", quality)), name);
}

const Text& ItemNameLangSpecManager::Translated(const LangSpec& row) const {
    return FirstOf(TextIn(row, Specs().Reader.Language), row.Korean);
}

} // namespace inn
