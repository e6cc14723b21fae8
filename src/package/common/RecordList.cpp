/*
 * Turns past fights into list rows. showRecords hands the records to the list with fillRecord as
 * the filler, which in turn fills a nested list of heroes through fillHero. A tap on a row's
 * button requests the video of that fight.
 */
#include "package/common/RecordList.h"

#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/EmptyNotice.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

namespace {

constexpr TextId kFightPower{17044};

void fillHero(Widget& cell, const Ref<HeroVo>& hero) {
    PropHero::createHead(refOf(cell), hero->getTid(), {.star = hero->getStar(), .lv = hero->getLevel()});
}

void fillRecord(Widget& row, const RecordLine& record) {
    row.find<Label>("lab_name")->setText(record.title);
    row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHMS(record.time));
    row.find<Label>("lab_fight")->setText(lang(kFightPower, record.fight));
    row.find<Label>("lab_formation")->setText(record.formationName);
    row.find<Label>("lab_note")->setText(record.note);
    row.find<List>("pgv_heroes")->setItems(record.heroes, &fillHero);
    // The id is copied into the handler, because the tap comes after this call has ended and must
    // not depend on the record.
    row.find("btn_look")->setClickHandler(detached([battleId = record.battleId] {
        BattleController::get().reqBattleVideo(battleId);
    }));
}

}  // namespace

void showRecords(const Ref<List>& list, std::vector<RecordLine> records, TextId emptyNotice) {
    // A new set of records does not keep the place to which the player had scrolled.
    setItemsOrNotice(*list, std::move(records), &fillRecord, emptyNotice, ScrollPosition::Reset);
}
