#include "core/managers/ReadAhead.h"

#include "core/config/ConfigManager.h"
#include "platform/engine/Deadline.h"
#include "platform/engine/Director.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/animation/SampleAnimations.h"
#include "platform/engine/art/ArtRules.h"
#include "platform/engine/text/GlyphAtlas.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace {

constexpr std::chrono::milliseconds kTimePerFrame{5};

std::u32string commonCharacters() {
    std::u32string characters = U"…·×万，";  // the first of each script sets its hinting up
    for (char32_t character = '!'; character <= '~'; ++character) characters += character;
    return characters;
}

}  // namespace

void ReadAhead::start() {
    if (!Director::get().drawsEveryFrame() || _updates) return;
    for (const auto& [name, type] : ConfigTables::get().getTypes())
        _steps.emplace_back([table = name] { ConfigTables::get().readAhead(table); });
    for (const char32_t character : commonCharacters())
        _steps.emplace_back([character] { GlyphAtlas::get().makeAhead(character); });
    for (const std::string& layout : WidgetManager::get().listLayouts()) addLayout(layout);
    _steps.emplace_back([] { SampleAnimations::get(); });
    for (const std::string& file : SampleAnimations::listSkeletons())
        _steps.emplace_back([file] { Skeleton::loadData(file); });
    const std::shared_ptr<const ArtRules> art = ArtRules::load();
    for (const std::string& pattern : art->patterns())
        if (pattern.find_first_of("*#") == pattern.npos) _steps.emplace_back([art, pattern] { art->find(pattern); });
    _updates = Scheduler::get().scheduleUnscaled(whileAlive([this] { update(); }));
}

void ReadAhead::addLayout(const std::string& layout) {
    _steps.emplace_back([this, layout] {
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
