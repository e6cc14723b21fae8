#pragma once

#include "package/battle/BattleTables.h"

/// One buff on one unit. Its mark is chosen when it first comes, by the caster's skill skin, and stays.
class BattleBuffVo {
public:
    /// The one buff that stacks without limit, is removed a stack at a time, and stays listed at none.
    static constexpr int kCounterBuffId = 1011;

    explicit BattleBuffVo(ConfigRow<BuffCfg> cfg, int casterSkillFashionId = 0);

    int getId() const { return _cfg.key(); }
    int getCount() const { return _count; }
    /// Held to the buff's limit.
    void setCount(int count);
    /// It has come again. A buff whose mark had no row tries this caster's.
    void addStack(int casterSkillFashionId);

    int getIcon() const { return _cfg->icon; }
    const std::string& getBuffName() const { return _cfg->name; }
    const std::string& getBuffDes() const { return _cfg->desc; }
    /// 1 is a gain, 2 a harm.
    int getBuffType() const { return _cfg->buff_type; }
    int getBuffRetainRounds() const { return _cfg->round; }
    bool getShowDetailIcon() const { return _cfg->show; }
    bool getAutoDel() const { return _cfg->auto_destroy; }

    // Its mark. The names are empty for none, and for the default action.
    std::string getEffectName() const { return _mark ? _mark->action_name : ""; }
    std::string getEffectSubName() const { return _mark && _mark->subaction_name != "0" ? _mark->subaction_name : ""; }
    bool getIsBodyEffect() const { return _mark && (_mark->show_type == 1 || _mark->show_type == 2); }
    bool getIsSceneEffect() const { return _mark && _mark->show_type == 3; }
    int getBodyPos() const { return _mark ? _mark->body_pos : 0; }
    double getBuffBodyYPos(double modelHeight) const;
    double getOffsetX() const { return _mark ? _mark->offset_x : 0; }
    double getOffsetY() const { return _mark ? _mark->offset_y : 0; }
    bool getIsLoop() const { return !_mark || _mark->loop; }
    double getDelayShowTime() const { return _mark ? _mark->delay_show : 0; }
    /// Of the buff's own mark, whichever one it shows.
    double getFadeoutTime() const;

private:
    void chooseMark(int casterSkillFashionId);

    ConfigRow<BuffCfg> _cfg;
    ConfigRow<BuffEffectShowCfg> _mark;
    int _count = 1;
};
