/*
 * Plays one dialog entry: picks the speaker's picture and name, hands the lines to the shared line
 * player and closes at the end. The speaker is settled once per entry, so all its lines are spoken
 * by the same figure.
 */
#include "package/excursion/view/ExcursionDialogView.h"

#include "core/mvc/ViewKit.h"
#include "package/excursion/ExcursionTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"

namespace {

// Left unscoped so that the plain int `npc_type` can be matched against it in the switch.
enum Speaker { Player = 1, Npc, Hero };

constexpr TextId kAdviser{19501};
constexpr auto kAdviserPicture = "setnamenpc.png";
constexpr auto kFirstHighlight = "a97026", kHighlight = "a54d22";
constexpr double kLineTime = 30;

}  // namespace

void ExcursionDialogView::active(const ExcursionDialogArgs& args) {
    // showSpeaker runs while the argument is being built, so the picture is set before the lines
    // start.
    _lines->show({.speaker = showSpeaker(*args.entry),
                  .lines = args.entry->dialog,
                  .highlight = kHighlight,
                  .firstHighlight = kFirstHighlight,
                  .lineTime = kLineTime,
                  .onEnd = whileAlive([this, onDone = args.onDone] {
                      // The dialog closes first, so that `onDone` may open the next screen without
                      // this one still in place.
                      close();
                      onDone();
                  })});
}

std::string ExcursionDialogView::showSpeaker(const ExcursionDialogCfg& entry) {
    const Ref<Widget>& figure = _lines->getFigure();
    switch (entry.npc_type) {
        case Player: {
            const auto avatar = ConfigManager::getHeadImageCfg(KingData::get().getAvatar());
            // Without a config row for the avatar the picture stays as it was; the name is still
            // given.
            if (avatar) figure->setPicture(PathUtil::getHeroBustPath(OrnamentModel::getHeroOf(*avatar)));
            return lang(entry.npc_name);
        }
        case Npc: figure->setPicture(PathUtil::getNpcBustPath(entry.npc_id)); return lang(entry.npc_name);
        case Hero:
            if (const auto hero = ConfigManager::getHeroConfig(entry.npc_id)) {
                figure->setPicture(PathUtil::getHeroBustPath(entry.npc_id));
                return hero->name;
            }
            // For an unknown hero the adviser's name stands in and the picture is not touched.
            return lang(kAdviser);
        default: figure->setPicture(kAdviserPicture); return lang(kAdviser);
    }
}
