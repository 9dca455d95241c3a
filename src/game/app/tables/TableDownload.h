// Brings the stored design tables up to date while the title is shown: asks the server which have
// changed, and downloads them one after the other.
//
//     TableDownload download(tables, network, serverUrl, notices);
//     co_await download.Run(patchLoadingBar, loadingProgressValue);
//     if (download.IsDone()) …
//
// One that does not arrive whole leaves the older one in use; the next start asks for it again. Where
// there is no older one, a notice says so, and the game cannot go on until another Run has brought it.
#pragma once

#include "app/Notices.h"
#include "app/tables/TextAssetManager.h"
#include "engine/core/Routine.h"
#include "engine/platform/Http.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "net/NetworkAPI.h"
#include "net/ServerAddress.h"

#include <string>

namespace inn {

class TableDownload {
public:
    // The server as its setting names it.
    TableDownload(TextAssetManager& tables, NetworkAPI& network, std::string_view serverUrl, Notices& notices)
        : tables(tables), network(network), serverUrl(ServerAddress(serverUrl)), notices(notices) {}

    // The bar and the "2 / 5" under it are seen only while something is downloaded.
    Routine Run(Ref<ProgressBar> bar, Ref<Label> progress);
    bool IsDone() const { return isDone; }

private:
    std::string AddressOf(std::string_view table) const;
    void Keep(std::string_view table, const HttpReply& reply);

    TextAssetManager& tables;
    NetworkAPI& network;
    const std::string serverUrl;
    Notices& notices;
    bool isDone = false;
};

} // namespace inn
