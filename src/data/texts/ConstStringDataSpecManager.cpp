#include "data/texts/ConstStringDataSpecManager.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/TextReader.h"
#include "engine/ui/Label.h"
#include "foundation/text/Decimal.h"

namespace inn {

namespace {

InterfaceMessages messages;
const ConstStringDataSpecManager* captionsFrom = nullptr;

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

ConstStringDataSpecManager::~ConstStringDataSpecManager() {
    if (captionsFrom != this)
        return;
    captionsFrom = nullptr;
    SetCaptionSource({});
    Decimal::WriteLike("1,234.5");
}

void ConstStringDataSpecManager::Reload(LanguageType type) {
    for (const auto& [key, message] : keys)
        messages.*message = GetValue(key, type);
    Decimal::WriteLike(messages.NumberPattern);
    captionsFrom = this;
    SetCaptionSource([this, type](std::string_view name) -> std::string { return GetValue(name, type); });
}

const Text& ConstStringDataSpecManager::GetValue(std::string_view uniqueName, LanguageType type) const {
    const ConstStringDataSpec& row = byName.Need("CONSTSTRING ERROR : {0}", uniqueName);
    return FirstOf(TextIn(row, type), row.English, row.Korean);
}

} // namespace inn
