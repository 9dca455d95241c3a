/*
 * Each line costs a read and a rewrite of the whole file, since the text is put together in
 * memory.
 */
#include "foundation/log/CommonLocalLogger.h"

#include <stdexcept>

namespace inn {

void CommonLocalLogger::Log(std::string_view msg) {
    std::string text = folder.Read(fileName).value_or("\xEF\xBB\xBF"); // the mark of UTF-8
    text.append(msg) += '\n';
    if (!folder.Write(fileName, text))
        throw std::runtime_error("The log file \"" + fileName + "\" could not be written.");
}

} // namespace inn
