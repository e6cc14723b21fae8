/*
 * Builds a context with files, a logger and a director for engine tests, and gathers what the
 * logger reports in one list. Tests fill the folder and the running scene through the helpers and
 * drive frames through the director. Taking a complaint empties the list, and the destructor
 * checks that nothing is left in it.
 */
#pragma once

#include <gmock/gmock.h>

#include "base/Log.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "support/ScratchFolder.h"

/// A director over an empty resource root that the test fills. A warning or error that the test does not take fails it.
class EngineFixture : public testing::Test {
protected:
    explicit EngineFixture(DirectorOptions options = {}) : director(context.emplace<Director>(std::move(options))) {
        context.emplace<FileUtils>(root.path(), root / "writable");
        Logger& logger = context.emplace<Logger>();
        logger.sink = [this](LogLevel, std::string_view text) { complaints.emplace_back(text); };
        logger.errorHandler = [this](std::string_view text, const StackTrace&) { complaints.emplace_back(text); };
    }

    ~EngineFixture() override { EXPECT_THAT(complaints, testing::IsEmpty()); }

    template <class T = Node, class... Args>
    Ref<T> add(Args&&... args) {
        Ref<T> node = make<T>(std::forward<Args>(args)...);
        director.getRunningScene()->addChild(node);
        return node;
    }

    void write(std::string_view name, std::string_view bytes) { ASSERT_TRUE(writeFile(root / name, bytes)); }
    void expectComplaint(const std::string& part) {
        EXPECT_THAT(std::exchange(complaints, {}), testing::ElementsAre(testing::HasSubstr(part)));
    }

    // The order of these members matters: root must exist before the context uses its path,
    // complaints must outlive the context whose logger writes to it, and director refers into
    // context.
    ScratchFolder root;
    std::vector<std::string> complaints;
    Context context;
    Director& director;
};
