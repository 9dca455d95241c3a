// Reads the few tables that are JSON: the templates of mails and of chat messages.
#pragma once

#include "data/tables/TableTexts.h"
#include "foundation/text/JsonSerializer.h"

#include <string_view>

namespace inn {

struct JsonSpecLoader {
    // Throws where there is no such text, or one that does not fit.
    template <class T> static T Load(std::string_view path) {
        return JsonSerializer::Deserialize<T>(*LoadTableText(path));
    }
};

} // namespace inn
