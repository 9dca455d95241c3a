// The interface's own messages: labels, titles, questions and the formats of counts and times.
//
//     label->Text = ConstString.Confirm;
//
// They are in the reader's language: ConstStringDataSpecManager fills them.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

struct InterfaceMessages {
#define MESSAGE(Key) Text Key;
#include "data/texts/ConstString.def"
#undef MESSAGE
};

extern const InterfaceMessages& ConstString;

} // namespace inn
