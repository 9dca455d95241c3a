// Texts from tables and translators, as formats and as patterns of numbers and dates.
#include "foundation/text/Format.h"

using namespace inn;

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    const std::string_view text(data, size);
    Format(text, 1234567, -0.5, 1e30f, text, UTCDateTime(2024, 3, 5, 14, 7, 9));
    for (const Decimal& number : {Decimal(-9876543210), Decimal(0.00012345), Decimal(0)})
        number.ToText(text);
    if (const auto time = UTCDateTime::TryParse(text); time && UTCDateTime::Parse(time->ToText()) != *time)
        __builtin_trap(); // a date that was read must be written so that it reads back
    return 0;
}
