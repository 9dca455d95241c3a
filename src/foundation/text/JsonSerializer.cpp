/*
 * Moves whole JSON texts to and from streams, turning UTF-16 input into UTF-8 before it is parsed.
 */
#include "foundation/text/JsonSerializer.h"

#include <istream>
#include <iterator>
#include <ostream>
#include <stdexcept>

#include <unicode/unistr.h>

namespace inn {

void JsonSerializer::WriteAll(std::string_view text, std::ostream& stream) {
    // The flush lets a failure of buffered output show here.
    if (!(stream << text << std::flush))
        throw std::runtime_error("The JSON text could not be written.");
}

std::string JsonSerializer::ReadAll(std::istream& stream) {
    if (!stream)
        throw std::runtime_error("The JSON text could not be read.");
    const std::string bytes(std::istreambuf_iterator<char>(stream), {});
    if (!bytes.starts_with("\xFF\xFE") && !bytes.starts_with("\xFE\xFF"))
        return bytes;
    std::string text;
    // The mark tells the converter the byte order and does not become part of the text.
    return icu::UnicodeString(bytes.data(), static_cast<int>(bytes.size()), "UTF-16").toUTF8String(text);
}

} // namespace inn
