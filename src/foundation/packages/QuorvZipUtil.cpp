/*
 * Packs and unpacks zip archives with libzip. Both directions get their handle from Open, whose
 * owner discards the archive when an exception leaves the function, so unfinished changes are
 * dropped. Zip collects files and writes them all on closing, while Unzip goes entry by entry,
 * checking each name before Extract writes the file.
 */
#include "foundation/packages/QuorvZipUtil.h"

#include "foundation/log/LoggerYelt.h"

#include <zip.h>

#include <algorithm>
#include <fstream>
#include <memory>
#include <stdexcept>

namespace inn {

namespace fs = std::filesystem;

namespace {

using Archive = std::unique_ptr<zip_t, decltype(&zip_discard)>;
using Entry = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

[[noreturn]] void Fail(const fs::path& file, const char* reason) {
    throw std::runtime_error("The archive \"" + file.string() + "\" could not be used: " + reason);
}

Archive Open(const fs::path& file, int flags) {
    int code = 0;
    Archive archive(zip_open(file.c_str(), flags, &code), &zip_discard);
    if (!archive) {
        zip_error_t error;
        zip_error_init_with_code(&error, code);
        // Without an archive there is no handle to ask, so the text comes from the code. It is
        // copied because zip_error_fini frees what the error holds.
        const std::string reason = zip_error_strerror(&error);
        zip_error_fini(&error);
        Fail(file, reason.c_str());
    }
    return archive;
}

// Some archives have backslashes between their folders.
fs::path NameOf(zip_t* archive, zip_uint64_t index, const fs::path& archiveName) {
    const char* const stored = zip_get_name(archive, index, ZIP_FL_ENC_GUESS);
    if (!stored)
        Fail(archiveName, zip_strerror(archive));
    std::string name = stored;
    std::replace(name.begin(), name.end(), '\\', '/');
    return name;
}

// Compares whole parts of the path: "a..b" passes, but "a/../b" is refused although it would end
// up inside. It relies on NameOf having turned backslashes into slashes.
bool LeadsOutside(const fs::path& name) {
    return name.is_absolute() || std::find(name.begin(), name.end(), "..") != name.end();
}

void Extract(zip_t* archive, zip_uint64_t index, const fs::path& file, const fs::path& archiveName) {
    const Entry entry(zip_fopen_index(archive, index, 0), &zip_fclose);
    if (!entry)
        Fail(archiveName, zip_strerror(archive));
    fs::path aside = file;
    aside += ".part";
    zip_int64_t count = 0;
    {
        std::ofstream output(aside, std::ios::binary);
        // Throws right here if the file could not be opened, since the stream has already failed
        // by then.
        output.exceptions(std::ios::failbit | std::ios::badbit);
        char block[4096];
        while ((count = zip_fread(entry.get(), block, sizeof block)) > 0)
            output.write(block, count);
    }
    // Zero is the end of the entry, while a negative count is a failure such as damaged data. The
    // target is still untouched, as only the rename below replaces it.
    if (count < 0) {
        fs::remove(aside);
        Fail(archiveName, zip_file_strerror(entry.get()));
    }
    fs::rename(aside, file);
}

} // namespace

void QuorvZipUtil::Zip(const fs::path& path, const fs::path& outputFileName, int level) {
    Archive archive = Open(outputFileName, ZIP_CREATE | ZIP_TRUNCATE);
    for (const fs::directory_entry& file : fs::directory_iterator(path)) {
        if (!file.is_regular_file() || file.path().extension() != ".asset")
            continue;
        zip_source_t* const source = zip_source_file(archive.get(), file.path().c_str(), 0, -1);
        const zip_int64_t index =
            zip_file_add(archive.get(), file.path().filename().c_str(), source, ZIP_FL_ENC_UTF_8);
        // The archive takes over the source only on success, so after a failure it must be freed
        // here.
        if (index < 0) {
            zip_source_free(source);
            Fail(outputFileName, zip_strerror(archive.get()));
        }
        zip_set_file_compression(archive.get(), index, level == 0 ? ZIP_CM_STORE : ZIP_CM_DEFLATE, level);
    }
    // The added files are read only now, so they must exist until this call, and their read errors
    // show up here. A failed close leaves the archive to its owner, which discards it.
    if (zip_close(archive.get()) != 0)
        Fail(outputFileName, zip_strerror(archive.get()));
    archive.release(); // closing has freed it
}

void QuorvZipUtil::Unzip(const fs::path& path, const fs::path& utf8Name,
                         const std::function<void()>& action) {
    const Archive archive = Open(utf8Name, ZIP_RDONLY);
    const zip_int64_t count = zip_get_num_entries(archive.get(), 0);
    for (zip_int64_t index = 0; index < count; ++index) {
        const fs::path name = NameOf(archive.get(), index, utf8Name);
        if (LeadsOutside(name)) {
            LoggerYelt::Warning("\"{0}\" was not unpacked from \"{1}\": it leads out of the folder.",
                                name.string(), utf8Name.string());
            continue;
        }
        const fs::path file = (path / name).lexically_normal();
        // A folder entry keeps its trailing slash: "out" with "a/b/" has the parent "out/a/b" and
        // no file name, so this line alone creates the folder.
        fs::create_directories(file.parent_path());
        if (file.has_filename()) // or else it is a folder
            Extract(archive.get(), index, file, utf8Name);
        if (action)
            action();
    }
}

int QuorvZipUtil::GetTotalEntries(const std::vector<fs::path>& inputFileNames) {
    int total = 0;
    // The opened archive is a temporary, closed before the next file is opened. Folder entries
    // count, too.
    for (const fs::path& file : inputFileNames)
        total += static_cast<int>(zip_get_num_entries(Open(file, ZIP_RDONLY).get(), 0));
    return total;
}

} // namespace inn
