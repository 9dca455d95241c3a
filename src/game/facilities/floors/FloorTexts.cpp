/*
 * Turns floor types and levels into names, values and descriptions for the interface. One table
 * ties a floor type to its name, its summary format, the kinds of its two numbers and the function
 * that reads them from the specs. GetUiValue writes a single number and Summary puts both into one
 * sentence, and IsCount decides in both whether a number is whole or a share. Description builds
 * on GetUiDescAndValue, which takes its wording from the floor's management row. A floor or row
 * that is not found gives an empty text or list.
 */
#include "facilities/floors/FloorTexts.h"

#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/text/Format.h"
#include "ui/texts/BBCodeProcedure.h"

#include <array>

namespace inn {

namespace {

using Messages = InterfaceMessages;
using Data = FloorInfoDataType;

// The two numbers that a level brings, as the floor's summary names them. Shares are from 0 to 1.
using Values = std::array<float, 2>;

// Kinds and the result of At share their order, so the first kind names the first value. A floor
// without numbers leaves both kinds at None and At null; one that has At needs a SummaryFormat
// too. The texts are member pointers, so the wording is read from ConstString when it is needed.
struct Floor {
    LevelType Type;
    Text Messages::* Name;
    Text Messages::* SummaryFormat = nullptr;
    std::array<Data, 2> Kinds{Data::None, Data::None};
    Values (*At)(int level) = nullptr;
};

// Reads two fields of a spec row as floats, whatever their own types. A missing row gives two
// zeros.
template <class Row, class First, class Second>
Values Of(const Row* row, First Row::* first, Second Row::* second) {
    return row ? Values{static_cast<float>(row->*first), static_cast<float>(row->*second)} : Values{};
}

template <class Row> Values OfWorkshop(const Row* row) {
    return Of(row, &Row::ConcurrentWorkLimit, &Row::CostReduction);
}

Values OfLobby(int level) {
    return Of(Specs().LobbySpecManager->GetSpecOfLevel(level), &LobbySpec::AddFriendsLimit,
              &LobbySpec::CostReduction);
}

Values OfPub(int level) {
    const PubRequestSpecManager& pub = *Specs().PubRequestSpecManager;
    return {pub.GetSellPriceBonus(level), pub.GetAdditionalRewardGoldPercentage(level)};
}

// The room's row only names a passive skill; attack and defense come from that skill at level 0.
// Without the skill both are zero.
Values OfBedroom(int level) {
    const int rested = Specs().BedroomSpecManager->GetSpec(level).PassiveID;
    const PassiveSkillSpec* const skill = Specs().PassiveSkillSpec->GetSpecByIdAndLevel(rested, 0);
    return skill ? Values{skill->Attack, skill->Defense} : Values{};
}

Values OfSmithy(int level) { return OfWorkshop(Specs().BlacksmithSpecManager->GetSpecOfLevel(level)); }
Values OfLaboratory(int level) { return OfWorkshop(Specs().AlchemyReinforceSpecManager->Find(level)); }
Values OfRestaurant(int level) { return OfWorkshop(Specs().RestaurantReinforceSpecManager->Find(level)); }

// Gives just the first value; the second is filled with zero and has the kind None in the table.
Values OfOwnerRoom(int level) {
    return {static_cast<float>(Specs().InnOwnerRoomSpecManager->GetSpec(level).FloorReinforceLevelLimit)};
}

Values OfTrainingRoom(int level) {
    return Of(Specs().TrainingRoomSpecManager->GetSpecOfLevel(level), &TrainingRoomSpec::ExpBonus,
              &TrainingRoomSpec::MaxTraineeCount);
}

// clang-format off
constexpr Floor floors[] = {
    {LevelType::Lobby, &Messages::UI_MainTitle_Lobby, &Messages::UI_FloorReinfirce_LobbyCC,
     {Data::FriendsAddLimit, Data::CostReduction}, &OfLobby},
    {LevelType::Pub, &Messages::UI_MainTitle_Pub, &Messages::UI_FloorReinforce_PubCC,
     {Data::SellPriceBonus, Data::SubQuestRewardGoldPercentage}, &OfPub},
    {LevelType::Bedroom, &Messages::UI_MainTitle_Bedroom, &Messages::UI_FloorReinforce_BuffAbilityAttackAndDefense,
     {Data::BuffAbilityAttack, Data::BuffAbilityDefense}, &OfBedroom},
    {LevelType::Blacksmith, &Messages::UI_MainTitle_Blacksmith, &Messages::UI_FloorReinforce_BlacksmithCC,
     {Data::ConcurrentWorkLimit, Data::BlacksmithConvertTime}, &OfSmithy},
    {LevelType::InnOwnerRoom, &Messages::UI_MainTitle_InnOwnerRoom, &Messages::UI_FloorReinforce_FloorUpgradeLimit,
     {Data::FloorUpgradeLimit, Data::None}, &OfOwnerRoom},
    {LevelType::Shop, &Messages::UI_MainTitle_Shop, &Messages::UI_FloorReinforce_CookCC,
     {Data::ConcurrentWorkLimit, Data::CostReduction}, &OfLaboratory},
    {LevelType::Restaurant, &Messages::UI_MainTitle_Restaurant, &Messages::UI_FloorReinforce_CookCC,
     {Data::ConcurrentWorkLimit, Data::CostReduction}, &OfRestaurant},
    {LevelType::TrainingRoom, &Messages::UI_MainTitle_TrainingRoom, &Messages::UI_FloorReinforce_TrainingRoomCC,
     {Data::ScenarioDungeonExpBonus, Data::TrainingHeroCount}, &OfTrainingRoom},
    {LevelType::DungeonGate, &Messages::UI_MainTitle_DungeonGate},
    {LevelType::GameRoom, &Messages::UI_MainTitle_GameRoom},
};
// clang-format on

const Floor* Find(LevelType type) {
    // A type that is not in the table gives null, which the callers must check before they read a
    // field.
    const auto found = std::ranges::find(floors, type, &Floor::Type);
    return found == std::end(floors) ? nullptr : found;
}

// A new kind that counts things has to be added here. Otherwise it is taken for a share, and a
// limit of 3 would be shown as "300.0%".
bool IsCount(Data kind) {
    return kind == Data::FriendsAddLimit || kind == Data::ConcurrentWorkLimit ||
           kind == Data::FloorUpgradeLimit || kind == Data::TrainingHeroCount;
}

// The search goes on behind the inserted text, so a replacement that contains the piece itself
// does not loop. The piece must not be empty, as it would be found again without end.
std::string Replaced(std::string text, std::string_view piece, std::string_view with) {
    for (auto at = text.find(piece); at != std::string::npos; at = text.find(piece, at + with.size()))
        text.replace(at, piece.size(), with);
    return text;
}

std::string PlainNameFormat() {
    return BBCodeProcedure::RemoveBBCode(ConstString.UI_FloorReinforce_FloorNameLevelFormat);
}

} // namespace

// --- Names

std::string FloorTexts::GetLevelName(LevelType levelType) {
    const Floor* const floor = Find(levelType);
    // Spaces are taken out of the title, so a name of two words is written as one.
    return floor ? Replaced(ConstString.*floor->Name, " ", "") : "";
}

std::string FloorTexts::NameAndLevel(LevelType levelType, int level) {
    return Format(ConstString.UI_FloorReinforce_FloorNameLevelFormat, GetLevelName(levelType), level);
}

std::string FloorTexts::PlainNameAndLevel(LevelType levelType, int level) {
    return Format(PlainNameFormat(), GetLevelName(levelType), level);
}

std::string FloorTexts::LockedName(LevelType levelType) {
    // Drops the level from the format, whichever of the two prefixes it uses. The pieces must
    // match exactly, with the space behind them, or {1} would stay in a format that is given one
    // argument only.
    return Format(Replaced(Replaced(PlainNameFormat(), "Lv.{1} ", ""), "Nv.{1} ", ""),
                  GetLevelName(levelType));
}

std::string FloorTexts::HowToOpen(LevelType levelType) {
    const MainQuestSpec* const quest = Specs().MainQuestSpecManager->GetLevelOpenSpec(levelType);
    // Names the quest that opens the floor, by title and id. The text is empty if no quest does.
    return quest ? Format(ConstString.UI_CannotExplorationPopUpMsgFormat_Complete,
                          Specs().PubRequestTitleLang->FindByName(quest->UiNameID), quest->Id)
                 : "";
}

// --- Functions

std::vector<FloorTexts::Function> FloorTexts::GetUiDescAndValue(LevelType levelType, int level) {
    std::vector<Function> functions;
    // A row may leave a function's name at none; that function is skipped, so the list has zero to
    // two entries.
    const auto add = [&](const Text& name, Data kind) {
        if (!SpecItemStringNullChecker::isNone(name))
            functions.push_back(
                {Specs().InnManagementLang->FindByName(name), GetUiValue(levelType, kind, level)});
    };
    if (const InnManagementSpec* const row = Specs().InnManagementSpecManager->TryGet(level, levelType)) {
        add(row->FloorInfoStrUniqueName1, row->FloorInfoStrDataType1);
        add(row->FloorInfoStrUniqueName2, row->FloorInfoStrDataType2);
    }
    return functions;
}

std::string FloorTexts::GetUiValue(LevelType levelType, FloorInfoDataType dataType, int level) {
    const Floor* const floor = Find(levelType);
    // None is refused before At is called. This also guards the floors whose At is null, as both
    // their kinds are None and no other kind matches them.
    if (!floor || dataType == Data::None || std::ranges::count(floor->Kinds, dataType) == 0)
        return "";
    // The place of the kind in the table picks the value. A count of 3 becomes "3", while a share
    // of 0.125 becomes "12.5%".
    const float value = floor->At(level)[floor->Kinds[0] == dataType ? 0 : 1];
    return IsCount(dataType) ? std::to_string(static_cast<int>(value)) : Format("{0:0.0}%", value * 100);
}

std::string FloorTexts::LevelLabel(int level) {
    // This format has a named placeholder instead of a numbered one, so it is filled by
    // replacement and not by Format.
    return Replaced(ConstString.UI_FloorLevelFormat, "{level}", std::to_string(level));
}

std::string FloorTexts::Description(LevelType levelType, int level) {
    const std::vector<Function> functions = GetUiDescAndValue(levelType, level);
    if (functions.empty())
        return "";
    // The format must suit the number of functions, since the one for two has placeholders that a
    // single function would leave unfilled.
    std::string text =
        functions.size() > 1 ? ConstString.UI_FloorDescFormat2 : ConstString.UI_FloorDescFormat1;
    // Placeholders count from one and the list from zero: number 2 fills "{desc2}" and "{value2}"
    // from functions[1]. Counting down to above zero keeps the unsigned number from wrapping.
    for (std::size_t number = functions.size(); number > 0; --number) {
        const std::string end = std::to_string(number) + "}";
        text = Replaced(text, "{desc" + end, functions[number - 1].Description);
        text = Replaced(text, "{value" + end, functions[number - 1].Value);
    }
    return text;
}

std::string FloorTexts::Summary(LevelType levelType, int level) {
    const Floor* const floor = Find(levelType);
    if (!floor || !floor->At)
        return "";
    Values values = floor->At(level);
    // Shares become percents and counts stay: in the lobby a limit of 20 remains 20 and a
    // reduction of 0.05 becomes 5. An unused second value is zero and is not changed by this.
    for (std::size_t at = 0; at < values.size(); ++at)
        if (!IsCount(floor->Kinds[at]) &&
            levelType != LevelType::Bedroom) // whose format makes percents itself
            values[at] *= 100;
    return Format(ConstString.*floor->SummaryFormat, values[0], values[1]);
}

} // namespace inn
