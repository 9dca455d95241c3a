// Who lives in the sample's inn.
#pragma once

#include <string_view>

namespace sample {

// The values index the rooms of House, which are listed from the ground up, so Yard is 0 and Loft
// 2. A new floor needs its room at the same place in that list.
enum Floor { Yard, Pub, Loft };

// The views own nothing. They may be kept because the table below fills them from literals, which
// live as long as the program.
struct GuestInfo {
    std::string_view Name;
    // Names the sheet that House loads and, with "face_" before it, the icon in the guest book:
    // "knight" gives "face_knight".
    std::string_view Figure; // and its portrait, in the art mapping
    Floor Home;
    // Resident plays it several times in a row and waits each time until it is no longer playing.
    std::string_view Pastime; // a clip
    // Empty for guests without a sound; House then loads no clip for them.
    std::string_view Sound;   // heard when it strikes
    // A colour in brackets holds up to the next [-].
    std::string_view Words;
};

// The order here is the order of the rows in the guest book.
inline constexpr GuestInfo guests[] = {
    {"Aldric", "knight", Yard, "Attack_01", "sword", "Once more, and [FFD36B]higher[-] this time!"},
    {"하늘", "archer", Yard, "Skill_01", "bow", "오늘은 [A5D24F]과녁[-]을 다 맞혔어요!"},
    {"林晓", "mage", Yard, "Skill_01", "magic", "小心，这个[FF8A5C]火球[-]很烫！"},
    {"さくら", "fencer", Yard, "Attack_01", "sword", "もう一度、[8CCBFF]お願いします[-]。"},
    {"Brokk", "smith", Yard, "Attack_01", "hammer", "That [8CCBFF]steel[-] will outlive us all."},
    {"Gorran", "spearman", Yard, "Attack_01", "spear", "A spear keeps [A5D24F]friends[-] close."},
    {"바람", "thief", Yard, "Hit_01", "", "[FFD36B]금화[-]는 제가 안 가져갔어요."},

    {"Mirabel", "priest", Pub, "BattleCryLoop_01", "", "The [FF8A5C]roast[-] smells wonderful!"},
    {"田中", "guard", Pub, "SitLoop_01", "", "[FFD36B]蜂蜜酒[-]をもう一杯！"},
    {"Otto", "dwarf", Pub, "BattleCryLoop_01", "", "Who drank from [FFD36B]my[-] mug?"},
    {"달빛", "sorceress", Pub, "Idle_01", "", "[A5D24F]따뜻한 수프[-] 한 그릇 주세요."},
    {"王大力", "bandit", Pub, "SitLoop_01", "", "再来一盘[FF8A5C]烤鸡[-]！"},
    {"Wenna", "ranger", Pub, "Idle_01", "", "Long road. [8CCBFF]Good fire.[-]"},
    {"Tobias", "peasant", Pub, "BattleCryLoop_01", "", "One more [FFD36B]song[-], then bed!"},

    {"Yselle", "druid", Loft, "Skill_01", "heal", "The [A5D24F]herbs[-] want a window seat."},
    {"별이", "apprentice", Loft, "Skill_01", "magic", "이 [8CCBFF]주문[-]은 아직 어려워요."},
    {"Rurik", "hunter", Loft, "SleepLLoop_01", "", "Wake me when it [8CCBFF]snows[-]."},
    {"小雨", "swordsman", Loft, "SleepLLoop_01", "", "晚安，[FFD36B]明天见[-]。"},
    {"ハルト", "captain", Loft, "Idle_01", "", "[FF8A5C]地図[-]が逆さまだ…"},
    {"Grusk", "orc", Loft, "SitLoop_01", "", "Grusk likes [A5D24F]soft bed[-]."},
};

} // namespace sample
