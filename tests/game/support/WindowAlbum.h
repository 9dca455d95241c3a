// Photographs by itself whatever a test shows for the first time, and notes what looks wrong in it.
//
// A picture is named after the top window, and is taken where a label is shown that no picture in the folder
// has yet; so several runs, also at the same time, fill one album. "faults.txt" gets a line for each text
// that is cut, shrunk a lot, off the screen, on top of another, not filled in or has a number without its
// marks (1234), and for each unknown sprite. These are hints for a person who looks at the pictures, and fail
// no test.
#pragma once

#include <filesystem>

namespace inn {

// For as long as the running engine lives. It takes no frames of its own.
void KeepWindowAlbum(const std::filesystem::path& folder);

} // namespace inn
