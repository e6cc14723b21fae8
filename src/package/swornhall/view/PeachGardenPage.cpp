/*
 * Lets the player choose a leader, shows who is bound to his seats, and opens the screens that
 * bind, inspect or release a hero. The page keeps just a leader and a seat position; who sits
 * where is read from the hall's model through getBound at each redraw. setUp wires the seats,
 * refresh settles the leader and fills the list, and refreshSeats redraws the rest. No binding is
 * changed here: the ids go to other screens, and a later refreshSeats shows the outcome.
 */
#include "package/swornhall/view/PeachGardenPage.h"

#include "core/mvc/ViewKit.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/view/PropHero.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseLeader{602219}, kChooseLeaderToLook{602222}, kNobodyBound{602234};

constexpr auto kBlossoms = "E55012_QM", kLink = "E55007_QM";

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

}  // namespace

void PeachGardenPage::setUp() {
    Game().UIEffect.addSpineRo(*find("wt_blossoms"), kBlossoms, {.loop = true});
    for (const int position : SwornHallDefine::kPeachSeats) {
        // Positions count from 1 and _seats from 0, so position 2 is the widget at index 1.
        const Ref<Widget>& seat = at(_seats, position - 1);
        onClick(seat, [this, position] { tapSeat(position); });
        onClick(seat->find("btn_look"), [this, position] { lookAt(position); });
    }
    onClick("btn_release", [this] { release(); });
}

void PeachGardenPage::refresh() {
    const std::vector<HeroId>& leaders = hall().getLeaderList();
    // The wanted seat is used up here. A second refresh without a new begin finds an empty seat
    // and falls back to the first leader.
    const PeachSeat begin = std::exchange(_begin, {});
    _leader = begin.leaderId && contains(leaders, begin.leaderId) ? begin.leaderId : atOr(leaders, 0);
    // A position has meaning only with its leader. If the wanted leader has left the list, the
    // first one takes his place and no seat is chosen.
    _pos = _leader == begin.leaderId ? begin.pos : 0;
    _leaders->setItems(leaders, [this](Widget& cell, const HeroId& leader) { fillLeader(cell, leader); });
    refreshSeats();
}

void PeachGardenPage::fillLeader(Widget& cell, const HeroId& leader) {
    const Ref<Widget> holder = cell.find("wt_hero");
    if (const Ref<HeroVo> hero = findHero(leader))
        PropHero::createHead(holder, *hero);
    else
        PropCell::clear(holder);
    // Compares with _leader at the moment the cell is filled, so chooseLeader must set _leader
    // before it refreshes the list.
    cell.find("img_select")->setVisible(leader == _leader);
    onClick(refOf(cell), [this, leader] { chooseLeader(leader); });
}

void PeachGardenPage::chooseLeader(const HeroId& leader) {
    if (leader == _leader) return;
    _leader = leader;
    // The old choice belonged to the other leader's seats; kept, it would mark a seat the player
    // never tapped.
    _pos = 0;
    _leaders->refreshItems();
    refreshSeats();
}

HeroId PeachGardenPage::getBound(int position) const {
    const Ref<PeachSwornVo> seat = getOr(hall().getPeachInfoByPos(_leader), position);
    return seat ? seat->getId() : HeroId();
}

void PeachGardenPage::refreshSeats() {
    const Ref<HeroVo> leader = findHero(_leader);
    find("lab_prompt")->setVisible(!leader);
    if (leader)
        PropHero::createHead(find("wt_leader"), *leader);
    else
        PropCell::clear(find("wt_leader"));

    std::vector<int> taken;
    for (const int position : SwornHallDefine::kPeachSeats) {
        const Ref<Widget>& seat = at(_seats, position - 1);
        const Ref<HeroVo> hero = findHero(getBound(position));
        if (hero)
            PropHero::createHead(seat->find("wt_hero"), *hero);
        else
            PropCell::clear(seat->find("wt_hero"));
        seat->find("img_add")->setVisible(!hero);
        seat->find("btn_look")->setVisible(hero != nullptr);
        seat->find("img_select")->setVisible(position == _pos);
        if (hero) taken.push_back(position);
    }

    const Ref<Widget> link = find("wt_link");
    link->setVisible(!taken.empty());
    if (!taken.empty()) {
        // With both seats taken the plain "action" plays; with one, its position is added, so seat
        // 2 alone gives "action2".
        const std::string action = taken.size() > 1 ? "action" : fmt::format("action{}", taken.front());
        Game().UIEffect.addSpineRo(*link, kLink, {.action = action, .loop = true});
    }
    // Position 0 is no seat, so it is ruled out before getBound is asked.
    find("btn_release")->setVisible(_pos != 0 && getBound(_pos));
}

void PeachGardenPage::tapSeat(int position) {
    if (!_leader) return TipsController::get().showTips(kChooseLeader);
    // A free seat opens the choice of a hero and is selected as well. A taken one is just
    // selected, which brings up btn_release.
    if (!getBound(position)) openChoice(position);
    _pos = position;
    refreshSeats();
}

void PeachGardenPage::openChoice(int position) const {
    Game().UI.openUI(UI::SwornSelectHeroView, {.pos = position, .leaderId = _leader});
}

void PeachGardenPage::lookAt(int position) const {
    if (!_leader) return TipsController::get().showTips(kChooseLeaderToLook);
    const HeroId hero = getBound(position);
    if (!hero) return TipsController::get().showTips(kNobodyBound);
    HeroController::get().openHeroView({.id = hero, .swornHeroId = _leader, .swronPos = position});
    // Closes the hall and this page with it, so it comes last, after the ids have been handed to
    // the hero's screen.
    _onLeave();
}

void PeachGardenPage::release() const {
    Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::UnSworn, _leader, _pos, getBound(_pos)});
}
