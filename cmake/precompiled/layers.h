// The settled headers of the lower layers, for game and server. A change to one of them, or to what it
// includes, rebuilds both: make such changes seldom and together. See ../Precompiled.cmake.
#include "data/SpecManagers.h"
#include "data/tables/SpecMap.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bind.h"
#include "engine/core/Bindable.h"
#include "engine/core/Component.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Routine.h"
#include "engine/core/Time.h"
#include "engine/records/Json.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "wire/Account.h"
#include "wire/AccountInfo.h"
#include "wire/Arena.h"
#include "wire/Dungeons.h"
#include "wire/Facilities.h"
#include "wire/Guests.h"
#include "wire/Guild.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/Quests.h"
#include "wire/Records.h"
#include "wire/Shop.h"
#include "wire/Social.h"

// Templates that most sources would instantiate for themselves. Never called.
inline void InstantiateCommonTemplates() {
    using namespace engine;
    // Taking the value, copying it, assigning it by move and returning it makes the compiler
    // generate copy construction, move assignment, move construction and destruction of the type.
    const auto copy = [](auto value) {
        auto other = value;
        other = std::move(value);
        return other;
    };
    // Adding an element brings in the code by which a vector grows, and copy then adds the
    // vector's own copying and moving. The empty braces need an element type that can be made
    // without arguments.
    const auto fill = [&](auto vector) {
        vector.push_back({});
        return copy(vector);
    };
    // The same for the engine's List, whose elements are added through Edit and which is
    // duplicated by Copy.
    const auto fillList = [&](auto list) {
        list.Edit().push_back({});
        return copy(list.Copy());
    };
    // Set needs a key and a value that can both be made from empty braces, as Text and int can.
    const auto fillMap = [&](auto map) {
        map.Set({}, {});
        map.Clear();
        return copy(map);
    };
    // The commas only string the calls together. What counts is the type of each argument, since
    // compiling the call is enough to instantiate the templates behind it. A type that many
    // sources use is added here by one more call.
    copy(std::optional<Vec3>()), copy(std::optional<int>()), copy(std::optional<std::string>());
    copy(std::function<void()>()), copy(std::function<void(bool)>()), copy(std::function<void(int)>());
    fill(std::vector<int>()), fill(std::vector<std::int64_t>()), fill(std::vector<std::string>());
    fill(std::vector<Text>()), fill(std::vector<Vec3>()), fill(std::vector<Ref<Object>>());
    fill(std::vector<Ref<Label>>()), fill(std::vector<Ref<Sprite>>()), fill(std::vector<Ref<Panel>>());
    fillList(List<int>()), fillList(List<std::int64_t>()), fillList(List<Text>());
    fillMap(Map<Text, int>()), fillMap(Map<int, int>());
    copy(inn::AccountInfo());
    // One call for each list of argument types: an int, a 64-bit integer, a Text, and two ints.
    // The values do not matter.
    inn::Format("", 0), inn::Format("", std::int64_t()), inn::Format("", Text()), inn::Format("", 0, 0);
}
