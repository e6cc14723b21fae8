/*
 * Presents heroes for the screens derived from it. `showHero` fills a card from the hero's config
 * row and star count, and lays out stars and skills through `fillBlock`, which copies a template
 * cell into a centred grid. `introduce` remembers the hero in view, and the share buttons read
 * that hero when pressed, so it has to be called whenever the page changes. The two chat helpers
 * only fire an event for the main screen.
 */
#include "package/recruit/view/HeroPageView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/props/view/PropSkill.h"

using ChatDefine::channelID;

namespace {

constexpr CellBlock kStars{.perRow = 5, .columnStep = 60, .rowStep = 60};
/// No hero has more, whatever the server says.
constexpr int kMostStars = 20;
constexpr CellBlock kSkills{.perRow = 4, .columnStep = 170, .rowStep = 149};

}  // namespace

std::vector<Ref<Widget>> fillBlock(const Widget& area, std::string_view cell, int count, const CellBlock& block) {
    const Ref<Widget> original = area.getChild(cell);
    // Everything in the area except the template goes, so no other child may be kept there. The
    // template survives because the next fill clones it again.
    for (const Ref<Widget>& child : area.getChildWidgets())
        if (child != original) child->destroy();

    // For 7 stars, 5 to a row and 60 apart, the last column is 4 and the last row 1, so the first
    // cell sits 120 left of the centre and 30 above it. The sixth star starts the second row at
    // the same left edge. With a count of 0 the loop below adds nothing.
    const int lastColumn = std::min(count, block.perRow) - 1, lastRow = (count - 1) / block.perRow;
    const Vec2 start = area.getSize().center() + Vec2{-lastColumn * block.columnStep / 2, lastRow * block.rowStep / 2};
    std::vector<Ref<Widget>> cells;
    for (int index = 0; index < count; ++index) {
        const Ref<Widget> copy = cells.emplace_back(original->clone());
        // Copies are numbered from 1, which leaves the bare name to the template for the next
        // lookup.
        copy->setName(fmt::format("{}{}", cell, index + 1));
        const int column = index % block.perRow, row = index / block.perRow;
        // The row offset is negative because y grows upwards and later rows lie lower.
        copy->setPosition(start + Vec2{column * block.columnStep, -row * block.rowStep});
        original->getParent()->addChild(copy);
    }
    return cells;
}

void HeroPageView::bindFrameEvents() {
    const Ref<Widget> panel = find("wt_share");
    onClick("btn_share", [this, panel] { showPropPanel(panel); });
    const auto share = [this, panel](std::string_view button, channelID channel) {
        onClick(panel->find(button), [this, panel, channel] {
            // The hero is read at the press and not when the button is bound, so one binding
            // serves every hero the page shows.
            HeroController::get().CSShareHero(_shownHero.id, channel);
            hidePropPanel(panel);
        });
    };
    share("btn1", channelID::guild);
    share("btn2", channelID::world);
    share("btn3", channelID::corssServer);
}

int HeroPageView::getStarOf(const RecruitedHero& hero) {
    const Ref<HeroVo> owned = findHero(hero.id);
    // A hero that is not in the roster gets the star count its template starts with. The config
    // row is used unchecked, so `hero.tid` must exist in the table.
    return owned ? owned->getStar() : ConfigManager::getHeroConfig(hero.tid)->init_star;
}

void HeroPageView::showHero(const Widget& page, const RecruitedHero& hero) {
    const HeroCfg& row = *ConfigManager::getHeroConfig(hero.tid);
    page.find("img_hero")->setPicture(PathUtil::getHeroBustPath(row.card));
    page.find("simg_type")->setPicture(HeroDefine::JOB_PIC(row.type));
    page.find("img_property")->setPicture(HeroDefine::CAMP_FLAG_PIC(row.camp_type));
    const int star = getStarOf(hero);
    // The cap limits the block to four rows of five.
    fillBlock(*page.find("wt_starNum"), "img_star", std::min(star, kMostStars), kStars);
    // Exactly five stars select the first border and background; any other count, higher ones
    // included, gets the second.
    page.find("img_border")->setPicture(star == 5 ? "partnersummon_border1.png" : "partnersummon_border2.png");
    page.find("img_cartBg")->setPicture(star == 5 ? "partnersummon_borderBg1.png" : "partnersummon_borderBg2.png");
    // Name, role and skills are optional, so a small card can leave them out. The widgets fetched
    // with `find` above have to be in every page.
    if (const auto name = page.findOptional<Label>("lab_heroName")) name->setText(row.name);
    if (const auto role = page.findOptional<Label>("lab_des")) role->setText(row.hero_pos);
    if (const auto skills = page.findOptional("wt_skill")) showSkills(*skills, hero.tid);
}

void HeroPageView::showSkills(const Widget& area, int heroTid) {
    const std::vector<SkillKey>& skills = ConfigManager::getHeroConfig(heroTid)->skill;
    const auto cells = fillBlock(area, "wt_skillItem", static_cast<int>(skills.size()), kSkills);
    for (std::size_t index = 0; index < cells.size(); ++index)
        PropSkill::createHead(cells[index], skills[index]).setSwallowTouches(true);
}

void HeroPageView::introduce(const RecruitedHero& hero) {
    _shownHero = hero;
    Game().Audio.playHeroSound(hero.tid);
}

void HeroPageView::hideMainChat() {
    fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, false);
}

void HeroPageView::restoreMainChat() {
    // Without a connection the chat strip stays hidden, for instance when the screen closes
    // because the player was disconnected.
    if (LoginController::get().getModel().getIsConnected()) fireGlobalEvent(Event::UPDATE_MAIN_CHAT_VIEW_VISIBLE, true);
}
