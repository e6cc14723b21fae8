/*
 * Looks up the fixed facts about saved line-ups: the feature id, starting rule and title of a
 * type, and the line-ups an editor shows. Titles come from a sorted table in which one row can
 * serve a run of types. The tab and team lookups build on each other: a team list is cut from the
 * tab list, and a tab title may fall back on the type's own row. Nothing here keeps state.
 */
#include "package/formation/model/FormationDefine.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "package/formation/FormationTables.h"
#include "package/formation/FormationTexts.h"

namespace {

using enum Formation_Type;
using Editor = Formation_Tab_Type;

/// Holds for `first` and the types after it, up to the next row.
struct TypeRow {
    // The search compares only this field, so it decides which types a row covers.
    Formation_Type first;
    int funcId;
    bool initFromMain;
    TextId name;
    // Used only when `name` is unset, for titles that have no text id.
    std::string_view fixedName;
};

// Rows must stay in ascending order of `first`, since the lookup is a binary search. A new type
// without a row of its own takes the data of the row before it.
constexpr TypeRow kTypeRows[]{
    {Main, 0, false, TextId{17616}},
    {Arena, 2, true, TextId{17610}},
    {Championships, 30, true, TextId{17611}},
    {Sky, 12, true, TextId{17614}},
    {Stage, 29, true, TextId{17615}},
    {GuildDup, 0, true, TextId{17617}},
    {Trial, 0, true, TextId{17618}},
    {TrialTower, 0, true, TextId{17624}},
    {Expedition, 0, false, TextId{17625}},
    {Ele, 0, true, TextId{17627}},
    {Heaven, 0, true, TextId{17629}},
    {DorAduze, 37, false, TextId{11159}},
    {Team_Arena, 0, true, TextId{11160}},
    {KingUncommonType, 0, true, TextId{11161}},
    {Excursion, 50, false, TextId{11158}},
    {Wrangle, 10026, false, TextId{544019}},
    {WorldBoss, 0, true, TextId{53016}},
    {CrossBoss_1, 56, false, TextId{608021}},
    {JZArena_Atk_1, 0, false, TextId{609082}},
    {JZArena_Atk_2, 0, false, TextId{609083}},
    {JZArena_Atk_3, 0, false, TextId{609084}},
    {JZArena_Def_1, 0, false, TextId{609085}},
    {JZArena_Def_2, 0, false, TextId{609086}},
    {JZArena_Def_3, 0, false, TextId{609087}},
    {ActivityBlackDragonTrial, 0, true, {}, "队伍33"},
    {ActivityTaotieSmallBoss_1, 0, false, {}, "队伍33"},
    {NKTrials, 0, true, TextId{17618}},
    {ActivityBeautyBattle_1, 0, false, TextId{609085}},
    {ActivityBeautyBattle_2, 0, false, TextId{609086}},
    {ActivityBeautyBattle_3, 0, false, TextId{609087}},
    {EquityPvpAtk1, 0, false, TextId{614904}},
    {EquityPvpAtk2, 0, false, TextId{614905}},
    {EquityPvpAtk3, 0, false, TextId{614906}},
    {EquityPvpDef1, 0, false, TextId{614901}},
    {EquityPvpDef2, 0, false, TextId{614902}},
    {EquityPvpDef3, 0, false, TextId{614903}},
    {DragonDestiny1, 0, false, TextId{614904}},
    {JZFight, 0, false, {}, "九州征战"},
};

}  // namespace

FormationDefine::TypeData FormationDefine::Formation_Type_DATA(Formation_Type type) {
    require(type >= kFirstType && type <= kLastType, "{} is no line-up type", static_cast<int>(type));
    // Takes the last row that starts at or before the type. CrossBoss_4 is 21: the first row
    // beyond it starts at 25, so the one before, CrossBoss_1 at 18, applies. A type within the
    // checked range never falls before the first row, because that row starts at `kFirstType`.
    const TypeRow& row = *std::prev(std::ranges::upper_bound(kTypeRows, type, {}, &TypeRow::first));
    return {row.funcId, row.initFromMain, row.name ? lang(row.name) : reworded(row.fixedName)};
}

std::vector<Formation_Type> FormationDefine::getTabList(Formation_Tab_Type editor) {
    switch (editor) {
        case Editor::Default: return {Main, Arena, Championships, Sky, Stage};
        case Editor::JZArena_Atk_2: return {JZArena_Atk_1, JZArena_Atk_2, JZArena_Atk_3};
        case Editor::JZArena_Def_2: return {JZArena_Def_1, JZArena_Def_2, JZArena_Def_3};
        case Editor::EquityPVPDef: return {EquityPvpDef1, EquityPvpDef2, EquityPvpDef3};
        case Editor::EquityPVPAtk: return {EquityPvpAtk1, EquityPvpAtk2, EquityPvpAtk3};
        // Needs a case of its own, as do the two EquityPVP editors: cast directly, 42 would be
        // EquityPvpAtk3.
        case Editor::DragonDestiny: return {DragonDestiny1, DragonDestiny2, DragonDestiny3};
        // The remaining editors share their number with the one line-up that they edit.
        default: return {static_cast<Formation_Type>(editor)};
    }
}

std::string FormationDefine::getTabName(Formation_Tab_Type editor, Formation_Type tab) {
    // Other editors give each of their tabs the same general team text, whatever `tab` is.
    const bool isNamedByType = editor == Editor::Default || editor == Editor::Excursion || editor == Editor::Wrangle;
    return isNamedByType ? Formation_Type_DATA(tab).tabName : lang(FormationText::kTeam);
}

std::vector<Formation_Type> FormationDefine::getTeamList(Formation_Tab_Type editor, int teamNum) {
    if (teamNum < 1) return {};
    // An editor with a single line-up yields just that one, even for a larger `teamNum`.
    if (editor != Editor::ActivityBeautyBattle_1) return subTable(getTabList(editor), 1, teamNum);
    // The tab list of this editor holds only the first battle, so its three teams are spelled out
    // here.
    return subTable(std::vector{ActivityBeautyBattle_1, ActivityBeautyBattle_2, ActivityBeautyBattle_3}, 1, teamNum);
}

std::string FormationDefine::getFormationName(int formationId) {
    const auto formation = ConfigManager::getFormationCfg(formationId);
    return formation ? formation->name : "";
}
