#include "base/Json.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/net/Network.h"
#include "package/common/GameTypes.h"
#include "package/fashion/FashionKeys.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Transport.h"
#include "platform/qx/Label.h"
#include "standin/Catalogue.h"
#include "standin/Server.h"
#include "support/VisibleWidgets.h"
#include "sweeps/SweptScreens.h"

namespace {

/// No table has a row with this key.
constexpr int kUnknown = 98'989'898;
/// At the end of a name, and how it shows where it is taken for markup.
constexpr std::string_view kMarkup = "<br/>~", kRead = "\n~";

// The records that most of the client shares have skins and skills as plain numbers.

bool isSkin(const FieldInfo& field) {
    constexpr std::string_view kPlain[] = {"fashion_id", "skill_fashion_id"};
    const std::string_view table = field.type().refersTo;
    return table == typeOf<SkinKey>().refersTo || table == typeOf<SkillSkinKey>().refersTo ||
           contains(kPlain, field.name);
}
/// The key of an item, a hero, a skill, an attribute and so on. What a button leads to is no part of what is listed.
bool isListed(const TypeInfo& type) {
    return !type.refersTo.empty() && type.refersTo != TypeInfo::kLanguageTable &&
           type.refersTo != typeOf<LinkKey>().refersTo;
}
bool isListed(const FieldInfo& field) {
    constexpr std::string_view kPlain[] = {"talent_id", "skill_id"};
    return (isListed(field.type()) && !isSkin(field)) || contains(kPlain, field.name);
}

bool isSlot(const TypeInfo& type) {
    return type.findField("slot_id") || type.findField("pos");
}

/// Gives such a thing the unknown key; false for anything else.
bool makeUnknown(const TypeInfo& type, void* value) {
    if (isListed(type)) return type.writeInteger(value, kUnknown);
    bool isMade = false;
    for (const FieldInfo& field : type.fields)
        if (isListed(field)) isMade |= field.type().writeInteger(field.in(value), kUnknown);
    return isMade;
}

void copy(const TypeInfo& type, const void* from, void* to) {
    readJson(writeJson(type, from), type, to);
}

/// Has each list of such things begin with one that the client does not know.
void addUnknown(const TypeInfo& type, void* value) {
    for (const FieldInfo& field : type.fields) {
        addUnknown(field.type(), field.in(value));
        if (field.name != "skills" || field.type().element != &typeOf<int>) continue;
        auto& skills = *static_cast<std::vector<int>*>(field.in(value));
        if (!skills.empty()) skills.insert(skills.begin(), kUnknown);
    }
    if (type.kind == TypeInfo::Kind::Map)
        for (const int key : type.keys(value)) addUnknown(type.element(), type.insert(value, key));
    if (!type.resize) return;
    const std::size_t count = type.count(value);
    for (std::size_t i = 0; i < count; ++i) addUnknown(type.element(), type.elementAt(value, i));
    // A slot holds one thing.
    if (type.kind == TypeInfo::Kind::Optional || count == 0 || isSlot(type.element())) return;
    const std::shared_ptr<void> sample = type.element().create ? type.element().create() : std::make_shared<int>();
    if (!makeUnknown(type.element(), sample.get())) return;
    type.resize(value, count + 1);
    for (std::size_t i = count; i > 0; --i)
        copy(type.element(), type.elementAt(value, i - 1), type.elementAt(value, i));
    makeUnknown(type.element(), type.elementAt(value, 0));
}

/// Dresses everybody in unknown skins, and puts something unknown into the first slot of each list.
void wearUnknown(const TypeInfo& type, void* value) {
    for (const FieldInfo& field : type.fields) {
        wearUnknown(field.type(), field.in(value));
        if (isSkin(field)) field.type().writeInteger(field.in(value), kUnknown);
    }
    if (type.kind == TypeInfo::Kind::Map)
        for (const int key : type.keys(value)) wearUnknown(type.element(), type.insert(value, key));
    if (!type.resize) return;
    for (std::size_t i = 0; i < type.count(value); ++i) wearUnknown(type.element(), type.elementAt(value, i));
    if (type.count(value) > 0 && isSlot(type.element())) makeUnknown(type.element(), type.elementAt(value, 0));
}

/// Has each name that somebody may have chosen end with markup.
void addMarkup(const TypeInfo& type, void* value) {
    for (const FieldInfo& field : type.fields) {
        addMarkup(field.type(), field.in(value));
        if (field.type().kind != TypeInfo::Kind::Text || field.type().isId) continue;
        auto& text = *static_cast<std::string*>(field.in(value));
        const std::string name = toLower(field.name);
        if (containsText(name, "name") && !containsText(name, "item") && !text.empty()) text += kMarkup;
    }
    if (type.kind == TypeInfo::Kind::Map)
        for (const int key : type.keys(value)) addMarkup(type.element(), type.insert(value, key));
    if (!type.resize) return;
    for (std::size_t i = 0; i < type.count(value); ++i) addMarkup(type.element(), type.elementAt(value, i));
}

/// Changes what the server sends.
class OtherServer : public Transport {
public:
    using Change = void (*)(const TypeInfo& type, void* packet);
    OtherServer(std::unique_ptr<Transport> link, Change change) : _link(std::move(link)), _change(change) {}

    void connect(const std::string& host, int port) override { _link->connect(host, port); }
    void send(std::string_view bytes) override { _link->send(bytes); }
    void close() override { _link->close(); }
    State poll(std::string& received) override {
        std::string sent;
        const State state = _link->poll(sent);
        _frames.append(sent);
        while (const auto body = _frames.next()) {
            const TypeInfo& type = *standin::Catalogue::ofGame().packets().at(wire::packetIdOf(*body));
            const std::shared_ptr<void> packet = type.create();
            wire::decodeBody(*body, type, packet.get());
            _change(type, packet.get());
            received += wire::encodeFrame(type, packet.get());
        }
        return state;
    }

private:
    std::unique_ptr<Transport> _link;
    Change _change;
    wire::FrameReader _frames;
};

using Lines = std::vector<std::string>;

/// All texts of the scenario's screen, with what it reads from such a server.
Lines readScreen(const Scenario& scenario, OtherServer::Change change) {
    TestGame game(optionsBeforeLogin(scenario));
    Logger::get().sink = [inner = Logger::get().sink](LogLevel level, std::string_view line) {
        // A list that has grown may want one more picture than there is.
        if (!containsText(line, std::to_string(kUnknown)) && !containsText(line, "no picture ")) inner(level, line);
    };
    Logger::get().errorHandler = [](std::string_view message, const StackTrace& trace) {
        ADD_FAILURE() << message << trace.toString();
    };
    enterBy(std::make_unique<OtherServer>(game.server().makeTransport(), change), game, scenario);
    scenario.open(game);
    game.settle();
    Lines lines;
    if (const Ref<BaseView> view = Game().UI.getOpenUI(scenario.screen))
        for (const Ref<Widget>& widget : visibleWidgets(view->getRoot()))
            if (const Ref<Label> label = widget.as<Label>()) lines.push_back(label->getPlainText());
    std::ranges::sort(lines);
    return lines;
}

/// These rightly show something else.
constexpr std::string_view kShowOthers[] = {
    // Places count.
    "ActivityBlessingAltarView", "ActivityDivineView", "ActivityDryDragonFortuneMoreAwardView",
    "ActivityDryDragonFortuneView", "ActivityLuckyFishWeekAwardList", "ActivityLuckyFishWeekView",
    "ActivityMagicHeroTreasure", "ActivityNewYearsDayFlipCard", "ActivityRaiders_ring", "ActivityRecordOfGeneralsView",
    "ActivityRecordOfGeneralsView_entrance", "ActivitySoloView_ring", "ActivityWishingTreeUseView",
    "ActivityWishingTreeView", "FlagTipsView_bag", "FlagTipsView_worn", "FlagUpView", "FlagUpView_top", "FlagWashView",
    "FlagWashView_rolled", "HolyEquipTipsView", "HolyEquipTipsView_skill", "HolyEquipWashView", "HolyEquipWashView_one",
    // One flat list holds what belongs to several rows.
    "ActivityDragonsDayZongZiFragrantView_exchange", "ActivitySpringPlaceFlipCardAwardList",
    "ActivitySpringPlaceFlipCardCongratulationsView", "ActivityWiseCounselBoxPreviewView",
    // Nobody knows the cost.
    "ActivityExchangeView_material", "ActivityHeroRecruitingView", "ActivityHeroRecruitingView_fire",
    // The first few of a list, or how many there are.
    "HeavenPrayView", "LotteryGemView", "RewardDisplayView",
    // A sum with the hero's power.
    "GuildWarChallengeInfoView", "GuildWarChallengeInfoView_ruin", "GuildWarRecordView", "MergeServerDefRecrodView"};

class ServerSweep : public testing::TestWithParam<Scenario> {};

TEST_P(ServerSweep, OneUnknownEntryLeavesTheOthersThere) {
    const Lines usual = readScreen(GetParam(), [](const TypeInfo&, void*) {}),
                newer = readScreen(GetParam(), &addUnknown);
    if (contains(kShowOthers, nameOf(GetParam()))) return;
    Lines missing, added;
    std::ranges::set_difference(usual, newer, std::back_inserter(missing));
    std::ranges::set_difference(newer, usual, std::back_inserter(added));
    if (!missing.empty())
        ADD_FAILURE() << missing.size() << " of " << usual.size()
                      << " texts are gone: " << testing::PrintToString(missing) << ", for "
                      << testing::PrintToString(added);
}

TEST_P(ServerSweep, UnknownThingsMayBeWorn) {
    readScreen(GetParam(), &wearUnknown);
}

TEST_P(ServerSweep, ANameIsNoMarkup) {
    for (const std::string& line : readScreen(GetParam(), &addMarkup))
        if (line.find(kRead) != line.npos) ADD_FAILURE() << line;
}

INSTANTIATE_TEST_SUITE_P(, ServerSweep, testing::ValuesIn(sweptScenarios()), sweepName);

}  // namespace
