// Fills ConstString from its table, in the language of the last Reload, and gives templates their captions.
// A message that only templates show needs its row, but no line in ConstString.def.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/texts/TextSpecs.h"

#include <string_view>

namespace inn {

class ConstStringDataSpecManager {
public:
    // Fills the messages in the reader's language.
    explicit ConstStringDataSpecManager(std::string_view table);
    ~ConstStringDataSpecManager();

    // The account does this when its language changes. Throws where the table lacks a message.
    void Reload(LanguageType type);
    const Text& GetValue(std::string_view uniqueName, LanguageType type) const;

private:
    SpecLoader<ConstStringDataSpec> specs;
    SpecMap<ConstStringDataSpec, &ConstStringDataSpec::UniqueName> byName{specs, Repeated::Replaces};
};

} // namespace inn
