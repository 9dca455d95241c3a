// What letters mean, in all the game's languages. Texts are UTF-8.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

// A length as the server and the text inputs count it: most letters are one unit, emoji two.
int Utf16Length(std::string_view text);

// The same for every language of the device.
std::string ToLower(std::string_view text);

// Whether the text is this word of small Latin letters, in any letter case.
bool IsWord(std::string_view text, std::string_view word);

// Without the blanks around it, those of other alphabets included.
std::string_view Trim(std::string_view text);

// Texts from outside may be damaged; a repaired one has U+FFFD where nothing can be read.
bool IsUtf8(std::string_view text);
std::string RepairUtf8(std::string_view text);

// Below, at or above 0, in the order of a dictionary; "a" comes before "A", and that before "b".
int CompareTexts(std::string_view a, std::string_view b);

} // namespace inn
