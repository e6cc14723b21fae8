/*
 * Encodes raw 16-bit samples as Ogg Vorbis, wholly in memory. `pcm2ogg` checks the input and sets
 * up the encoder; `VorbisWriter` then sends samples through analysis, packets and pages into
 * `_bytes`. The headers must go first and an empty block last, so a writer serves for one
 * `encode`.
 */
#include "platform/device/Voice.h"

#include <vorbis/vorbisenc.h>

#include "platform/device/FileUtils.h"

namespace {

constexpr float kQuality = 0.3f;
constexpr std::size_t kSampleSize = 2;
constexpr std::size_t kFramesPerBlock = 1024;

class VorbisWriter {
public:
    explicit VorbisWriter(vorbis_info& info) : _channels(info.channels) {
        vorbis_analysis_init(&_analysis, &info);
        vorbis_block_init(&_analysis, &_block);
        ogg_stream_init(&_stream, 1);
    }
    // A copy would share the library's buffers and clear them twice.
    VorbisWriter(const VorbisWriter&) = delete;
    ~VorbisWriter() {
        ogg_stream_clear(&_stream);
        vorbis_block_clear(&_block);
        vorbis_dsp_clear(&_analysis);
    }

    std::string encode(std::string_view samples) {
        writeHeaders();
        const std::size_t frameSize = kSampleSize * _channels;
        // A frame is one sample for each channel. 5000 bytes of stereo are 1250 frames, taken as
        // 1024 and 226; then the count is 0 and the loop ends. Bytes short of a whole frame are
        // dropped.
        while (const std::size_t frames = std::min(kFramesPerBlock, samples.size() / frameSize)) {
            float** buffers = vorbis_analysis_buffer(&_analysis, static_cast<int>(frames));
            for (std::size_t i = 0; i < frames * _channels; ++i, samples.remove_prefix(kSampleSize)) {
                // Going through unsigned bytes keeps the low byte's sign from spilling into the
                // high one. The bytes 00 80 make -32768, which becomes -1.0 below.
                const auto sample = static_cast<std::int16_t>(std::uint8_t(samples[0]) | std::uint8_t(samples[1]) << 8);
                // Interleaved samples are spread over the channels: in stereo, sample 5 goes to
                // channel 1, frame 2.
                buffers[i % _channels][i / _channels] = sample / 32768.0f;
            }
            writeFrames(frames);
        }
        writeFrames(0);  // ends the stream
        return std::move(_bytes);
    }

private:
    void writeHeaders() {
        vorbis_comment comment;
        vorbis_comment_init(&comment);
        std::array<ogg_packet, 3> headers;
        vorbis_analysis_headerout(&_analysis, &comment, &headers[0], &headers[1], &headers[2]);
        for (ogg_packet& header : headers) ogg_stream_packetin(&_stream, &header);
        vorbis_comment_clear(&comment);
        // A flush closes the page even if it isn't full, because the audio has to begin on a fresh
        // page.
        takePages(ogg_stream_flush);
    }

    void writeFrames(std::size_t count) {
        // A count of 0 marks the end of the stream.
        vorbis_analysis_wrote(&_analysis, static_cast<int>(count));
        while (vorbis_analysis_blockout(&_analysis, &_block) == 1) {
            vorbis_analysis(&_block, nullptr);
            vorbis_bitrate_addblock(&_block);
            for (ogg_packet packet; vorbis_bitrate_flushpacket(&_analysis, &packet) == 1;)
                ogg_stream_packetin(&_stream, &packet);
        }
        // Gives out full pages only, until the last packet releases the rest.
        takePages(ogg_stream_pageout);
    }

    void takePages(int (*next)(ogg_stream_state*, ogg_page*)) {
        for (ogg_page page; next(&_stream, &page);) {
            // The page points into the stream's own memory, so its bytes are copied before the
            // next call.
            _bytes.append(page.header, page.header + page.header_len);
            _bytes.append(page.body, page.body + page.body_len);
        }
    }

    std::size_t _channels;
    vorbis_dsp_state _analysis{};
    vorbis_block _block{};
    ogg_stream_state _stream{};
    std::string _bytes;
};

}  // namespace

bool pcm2ogg(const std::filesystem::path& pcm, const std::filesystem::path& ogg, int sampleRate, int channels) {
    const auto samples = readFile(pcm);
    if (!samples || sampleRate < 1 || channels < 1 || samples->size() < kSampleSize * channels) return false;
    vorbis_info info;
    vorbis_info_init(&info);
    // The writer below is a temporary that uses `info`; it is gone before this owner clears it.
    const std::unique_ptr<vorbis_info, void (*)(vorbis_info*)> owner(&info, vorbis_info_clear);
    return vorbis_encode_init_vbr(&info, channels, sampleRate, kQuality) == 0 &&
           writeFile(ogg, VorbisWriter(info).encode(*samples));
}
