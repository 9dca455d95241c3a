// The texts of one table by their keys, in the reader's language. A look-up never throws: a text
// that does not exist is empty, so that a gap in the tables is no more than an empty label.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/texts/TextSpecs.h"

#include <string>
#include <string_view>

namespace inn {

class ItemInstance;

class LangSpecManager {
public:
    explicit LangSpecManager(std::string_view table);
    virtual ~LangSpecManager() = default;

    bool Contains(std::string_view uniqueName) const { return byName.Find(uniqueName) != nullptr; }
    // "%USERID%" in the text becomes the player's name.
    std::string FindByName(std::string_view uniqueName) const;
    std::string FindRandomly() const;

private:
    // Where a text is not translated, the English one stands in, or else the Korean one.
    virtual const Text& Translated(const LangSpec& row) const;

    SpecLoader<LangSpec> specs;
    SpecMap<LangSpec, &LangSpec::UniqueName> byName;
};

// The names of items. Theirs fall back to the Korean name at once.
class ItemNameLangSpecManager : public LangSpecManager {
public:
    using LangSpecManager::LangSpecManager;

    using LangSpecManager::FindByName;
    // The same with what sets this item, if there is one, apart from others of its kind: the champion's
    // name or the word for its quality.
    std::string FindByName(std::string_view uniqueName, const ItemInstance* item) const;

private:
    const Text& Translated(const LangSpec& row) const override;
};

} // namespace inn
