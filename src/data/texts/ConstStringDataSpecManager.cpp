#include "data/texts/ConstStringDataSpecManager.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/TextReader.h"

namespace inn {

namespace {

InterfaceMessages messages;

constexpr struct {
    std::string_view Key;
    Text InterfaceMessages::* Message;
} keys[] = {
#define MESSAGE(Key) {#Key, &InterfaceMessages::Key},
#include "data/texts/ConstString.def"
#undef MESSAGE
};

} // namespace

const InterfaceMessages& ConstString = messages;

ConstStringDataSpecManager::ConstStringDataSpecManager(std::string_view table) : specs(table) {
    Reload(Specs().Reader.Language);
}

void ConstStringDataSpecManager::Reload(LanguageType type) {
    for (const auto& [key, message] : keys)
        messages.*message = GetValue(key, type);
}

const Text& ConstStringDataSpecManager::GetValue(std::string_view uniqueName, LanguageType type) const {
    const ConstStringDataSpec& row = byName.Need("CONSTSTRING ERROR : {0}", uniqueName);
    return FirstOf(TextIn(row, type), row.English, row.Korean);
}

} // namespace inn
