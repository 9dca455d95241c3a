#include "data/texts/LangSpecManager.h"

#include "data/SpecManagers.h"
#include "data/tables/SpecDraws.h"
#include "foundation/text/BBCodeType.h"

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
      byName(specs, Repeated::IsLeft, "[" + std::string(table) + "] Duplicated Row name : '{0}'") {}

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

const Text& ItemNameLangSpecManager::Translated(const LangSpec& row) const {
    return FirstOf(TextIn(row, Specs().Reader.Language), row.Korean);
}

} // namespace inn
