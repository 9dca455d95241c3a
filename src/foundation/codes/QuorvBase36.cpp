/*
 * Writes 64-bit numbers in base 36 and reads them back. Texts of eight bytes are first packed into
 * such a number.
 */
#include "foundation/codes/QuorvBase36.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

std::string QuorvBase36::Encode(std::uint64_t input) {
    std::string code;
    // The lowest digit comes out first: 71 gives "Z", then "1", and reversing makes it "1Z".
    for (; input != 0; input /= CharList.size())
        code += CharList[input % CharList.size()];
    std::reverse(code.begin(), code.end());
    return code;
}

std::string QuorvBase36::Encode(std::string_view input) {
    if (input.size() != 8)
        throw std::invalid_argument("Only a text of eight characters has a code.");
    std::uint64_t number = 0;
    // Goes from the last character to the first, which so ends in the lowest byte. Without the
    // unsigned cast, bytes above 127 would be negative and overwrite the higher ones.
    for (std::size_t at = input.size(); at-- > 0;)
        number = number << 8 | static_cast<unsigned char>(input[at]);
    return Encode(number);
}

std::uint64_t QuorvBase36::Decode(std::string_view input) {
    std::uint64_t number = 0;
    for (const char letter : input) {
        // The position in the list is the digit's value. Small letters are not in it and throw; an
        // empty text gives 0, matching Encode.
        const std::size_t digit = CharList.find(letter);
        if (digit == CharList.npos)
            throw std::invalid_argument("A code consists of digits and capital letters.");
        number = number * CharList.size() + digit;
    }
    return number;
}

} // namespace inn
