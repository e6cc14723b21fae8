#include "core/managers/ReadAhead.h"

#include "core/config/ConfigManager.h"
#include "core/config/LanguageTables.h"
#include "core/mvc/ModuleDefine.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Deadline.h"
#include "platform/engine/Director.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/animation/SampleAnimations.h"
#include "platform/engine/text/GlyphAtlas.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace {

constexpr std::chrono::milliseconds kTimePerFrame{5};
constexpr int kMostLayouts = 250;

}  // namespace

void ReadAhead::start(const std::vector<UIName>& firstScreens) {
    if (!Director::get().drawsEveryFrame() || _updates) return;
    _firstScreens = firstScreens;
    // Even finding the work is a step, so that a fault in it cannot stop the caller.
    for (const auto add : {&ReadAhead::addTexts, &ReadAhead::addFirstLayouts, &ReadAhead::addTables,
                           &ReadAhead::addGlyphs, &ReadAhead::addSampleAnimations, &ReadAhead::addOtherLayouts})
        _steps.emplace_back([this, add] { (this->*add)(); });
    _updates = Scheduler::get().scheduleUnscaled(whileAlive([this] { update(); }));
}

/// They take longer than all other tables, and the login screen needs them.
void ReadAhead::addTexts() {
    addTable(LanguageTables::get().primary);
    addTable(LanguageTables::second);
}

void ReadAhead::addFirstLayouts() {
    const ModuleDefine& modules = ModuleDefine::get();
    for (const UIName screen : _firstScreens)
        if (const ScreenEntry* entry = modules.findScreen(screen.name)) addLayout(entry->layout);
    for (const auto& [name, screen] : modules.getScreens())
        if (screen.allwayAlive) addLayout(screen.layout);
}

void ReadAhead::addTables() {
    for (const auto& entry : ConfigTables::get().getTypes()) addTable(entry.first);
}

void ReadAhead::addTable(std::string_view table) {
    if (_tables.insert(table).second) _steps.emplace_back([table] { ConfigTables::get().readAhead(table); });
}

void ReadAhead::addGlyphs() {
    std::u32string characters = U"…·×万，";  // the first of each script sets its hinting up
    for (char32_t character = '!'; character <= '~'; ++character) characters += character;
    for (const char32_t character : characters)
        _steps.emplace_back([character] { GlyphAtlas::get().makeAhead(character); });
}

void ReadAhead::addSampleAnimations() {
    _steps.emplace_back([] { SampleAnimations::get(); });
    for (const std::string& file : FileUtils::get().list("animations/samples"))
        _steps.emplace_back([file] { Skeleton::loadData(file); });
    for (const std::string& file : FileUtils::get().list("animations/parts"))
        _steps.emplace_back([file] { TextureStore::get().loadAhead(file); });
}

/// Features are numbered roughly in the order in which a player meets them.
void ReadAhead::addOtherLayouts() {
    const ModuleDefine& modules = ModuleDefine::get();
    for (const auto& [id, module] : modules.getModules())
        for (const auto& [name, screen] : modules.getScreens())
            if (screen.controller == module.controllerType) addLayout(screen.layout);
    for (const std::string& layout : WidgetManager::get().listLayouts()) addLayout(layout);
}

void ReadAhead::addLayout(std::string_view layout) {
    if (std::ssize(_layouts) == kMostLayouts || !_layouts.emplace(layout).second) return;
    _steps.emplace_back([this, layout = std::string(layout)] {
        for (const std::string& picture : WidgetManager::get().layouts().load(layout)->pictures())
            _steps.emplace_front([picture] { TextureStore::get().loadAhead(picture); });
    });
}

void ReadAhead::update() {
    // A frame that hurries, or that still lacks pictures of its own, has no time to spare.
    if (const Director& director = Director::get(); director.isHurrying() || !director.isFrameComplete()) return;
    for (const Deadline deadline = Deadline::in(kTimePerFrame); !isDone() && !deadline.hasPassed();) {
        const std::function<void()> step = std::move(_steps.front());
        _steps.pop_front();
        try {
            step();
        } catch (const Error&) {  // NOLINT(bugprone-empty-catch): the first use meets it again, and reports it
        }
    }
    if (isDone()) Scheduler::get().unschedule(_updates);
}
