#include "app/tables/TextAssetManager.h"

#include "data/constants/TableNames.h"
#include "data/texts/ConstString.h"
#include "foundation/codes/AESManager.h"
#include "foundation/codes/Digest.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"
#include "foundation/text/Unicode.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

constexpr std::string_view ownFolder = "inn_tables", ending = ".asset";

// What clients never read from here, though a server may send it. Of some it wants no digest either.
struct UnreadTable {
    std::string_view Name;
    bool HasDigest;
};
constexpr UnreadTable unreadTables[] = {
    {SharedConstants::SpecName_SoundSpec_BGM, false},
    {SharedConstants::SpecName_SoundSpec_SoundSourceSetting, true},
    {SharedConstants::SpecName_IntroSceneSpec, false},
    {SharedConstants::SpecName_LangSpec_Intro, true},
    {SharedConstants::SpecName_LangSpec_Tip, true},
    {SharedConstants::SpecName_ServerStringSpec_Data, false},
    {SharedConstants::SpecName_LoginTimeRewardSpec_Data, false},
    {SharedConstants::SpecName_ServerMaintenanceSpec_Data, false},
    {SharedConstants::SpecName_CouponSpec_Data, false},
    {SharedConstants::SpecName_CouponSpec_Reward, false},
    {"whole", true},
};

// Here letter case counts, as it does for the server.
bool HasDigest(std::string_view table) {
    return std::ranges::none_of(unreadTables, [&](const UnreadTable& unread) {
        return !unread.HasDigest && table.find(unread.Name) != std::string_view::npos;
    });
}

bool NeedSkip(std::string_view table) {
    return std::ranges::any_of(unreadTables, [name = ToLower(table)](const UnreadTable& unread) {
        return name.find(ToLower(unread.Name)) != std::string::npos;
    });
}

std::string FileOf(std::string_view table) { return Format("{0}/{1}{2}", ownFolder, table, ending); }

} // namespace

TextAssetManager::TextAssetManager(DataFolder& folder, Notices& notices) : folder(folder), notices(notices) {
    // Older versions kept them beside the player's other files, or in a folder that may be the player's own.
    for (const std::string& table : StoredTables())
        for (const std::string_view formerFolder : {"", "tables/"})
            folder.Remove(Format("{0}{1}{2}", formerFolder, table, ending));
    SetTableStore([this](std::string_view table) { return Load(table); });
}

TextAssetManager::~TextAssetManager() { SetTableStore({}); }

// --- As they came

std::vector<std::string> TextAssetManager::StoredTables() const {
    std::vector<std::string> tables;
    for (const std::string& file : folder.List(ownFolder))
        if (file.ends_with(ending))
            tables.push_back(file.substr(0, file.size() - ending.size()));
    return tables;
}

SpecCrcDataInfo TextAssetManager::Digests() const {
    SpecCrcDataInfo all{.SpecCrcMap = Empty};
    std::string digests;
    for (const std::string& table : StoredTables()) {
        const auto bytes = folder.Read(FileOf(table));
        if (!bytes || !HasDigest(table))
            continue;
        const SpecCrcInfo info{MD5Text(*bytes), static_cast<std::int64_t>(bytes->size())};
        digests += info.MD5Value;
        all.TotalSize += info.FileSize;
        all.SpecCrcMap.Set(table, info);
    }
    all.MD5Value = MD5Text(digests);
    return all;
}

bool TextAssetManager::IsStored(std::string_view table) const { return folder.Exists(FileOf(table)); }

bool TextAssetManager::Store(std::string_view table, std::string_view bytes) {
    return folder.Write(FileOf(table), bytes);
}

// --- Deciphered

void TextAssetManager::SetKey(Text newKey, Text newVector) {
    key = std::move(newKey);
    vector = std::move(newVector);
}

Routine TextAssetManager::PreLoadAsset() {
    constexpr int tablesInFrame = 8; // one would keep a player waiting for two seconds
    const auto tables = StoredTables();
    texts.clear();
    LoadTargetCount = static_cast<int>(tables.size());
    LoadCurrentCount = 0;
    int deciphered = 0;
    for (const std::string& table : tables) {
        if (NeedSkip(table)) {
            ++LoadCurrentCount;
            continue;
        }
        if (Decipher(table))
            ++LoadCurrentCount;
        if (++deciphered % tablesInFrame == 0)
            co_await NextFrame();
    }
    ClearKey();
    if (LoadCurrentCount < LoadTargetCount)
        notices.ShowNotice(ConstString.UI_ErrorNotificationMessage, Notices::Button::Restart);
}

bool TextAssetManager::Decipher(const std::string& table) {
    try {
        const std::string bytes = folder.Read(FileOf(table)).value_or("");
        texts[ToLower(table)] = std::make_shared<std::string>(AESManager::Decrypt(bytes, key, vector));
        return true;
    } catch (const std::exception&) {
        LoggerYelt::Error("The table {0} cannot be deciphered and is removed.", table);
        folder.Remove(FileOf(table));
        return false;
    }
}

TableText TextAssetManager::Load(std::string_view table) const {
    if (const auto found = texts.find(ToLower(table)); found != texts.end())
        return found->second;
    throw std::runtime_error("The server never sent the table " + std::string(table));
}

} // namespace inn
