/*
 * Finds the game's pictures by name and keeps images of them, ready in the sizes, looks and
 * surrounds that drawing asks for. Files are listed once; shape, painted part and images follow
 * when first asked for. imageOf() turns a scale into a size step and looks among the kept images.
 * While a Preparing lives, it notes what is lacking instead of making it, and finish() makes the
 * urgent ones at once and the others on threads beside the game. Those threads only return images:
 * the lists and kept images have no lock and are changed by the calling thread alone.
 */
#include "engine/drawing/pictures.h"

#include "engine/core/lists.h"
#include "engine/data/scene_builder.h"
#include "engine/platform/workers.h"

#include <SDL_image.h>
#include <chrono>
#include <fstream>
#include <future>
#include <regex>

namespace engine {

namespace fs = std::filesystem;

namespace {

// One step is a factor of about 1.12, the sixth root of 2. More steps fit the wanted size better
// but fill more memory.
constexpr int steps_per_doubling = 6;             // sizes at which a drawing is prepared
constexpr float longest_side = 4096;              // of a prepared image
constexpr float backdrop_from = 400;              // pixels of a drawing's longer side: walls, hills, skies, the glow of torches
constexpr float sharpest_backdrop = 1.19f;        // times as large as it stands in the usual view
constexpr float measured_at = 96;                 // pixels of the longer side, when a picture's margins are looked for
constexpr std::uint32_t seen_from = 0x30000000;   // fainter than that is no part of a body
constexpr unsigned long rounds_between_looks = 30;
// An image of 1 MB reaches this after 20 unseen frames, one of 10 kB after 2000.
constexpr std::size_t worth_forgetting = 20'000'000;   // bytes times the frames in which nobody has seen them

}  // namespace

struct SpriteAsset {
    // usedIn is the drawing round in which the image was last asked for or stood in for another;
    // forgetOldImages() goes by it.
    struct Prepared { Image image; unsigned long usedIn = 0; };

    std::string name;
    fs::path file;
    // Sprites point to a const asset, so what is filled in on demand has to be mutable.
    mutable std::optional<PictureShape> shape;
    mutable std::optional<Rect> paintedPart;
    // Keyed by size step, look and surround. A map leaves its entries in place when others come or
    // go, so references given out by imageOf() hold until their own entry is erased.
    mutable std::map<std::tuple<int, Look, Surround>, Prepared> images;

    bool isDrawing() const { return file.extension() == ".svg"; }
};

namespace {

std::map<std::string, SpriteAsset, std::less<>>& pictures() {
    static std::map<std::string, SpriteAsset, std::less<>> all;
    static bool listed = false;
    // The flag is set before listing begins, because listPictures() calls this function again and
    // would otherwise start over without end.
    if (!std::exchange(listed, true)) listPictures(fs::path(contentFolder()) / "art");
    return all;
}

unsigned long drawingRound = 0;
std::size_t bytesPrepared = 0;

// The numbers of an attribute of the drawing's first tag.
std::vector<float> numbersOf(std::string_view tag, std::string_view attribute) {
    std::vector<float> numbers;
    // The space in front keeps "width" from being found inside "stroke-width".
    const std::size_t at = tag.find(std::string(" ") + std::string(attribute) + "=");
    if (at == std::string_view::npos) return numbers;
    // Skips the space, the equals sign and the opening quote, then looks for the same kind of
    // quote to close. So viewBox="0 0 200 100" gives four numbers, and "120px" gives 120, as
    // reading stops at the unit.
    const std::size_t from = at + attribute.size() + 3, to = tag.find(tag[from - 1], from);
    std::string text(tag.substr(from, to - from));
    std::ranges::replace(text, ',', ' ');
    const char* next = text.c_str();
    for (char* end; ; next = end) {
        const float number = std::strtof(next, &end);
        if (end == next) return numbers;
        numbers.push_back(number);
    }
}

PictureShape readShape(const SpriteAsset& asset) {
    // A file that can't be read keeps this size of 1 x 1, so later divisions by the size still
    // work.
    PictureShape shape{{1, 1}, {0.5f, 0.5f}};
    if (asset.isDrawing()) {
        std::ifstream file(asset.file);
        std::string head(4096, '\0');
        file.read(head.data(), static_cast<std::streamsize>(head.size()));
        std::ranges::replace_if(head, [](char c) { return c == '\n' || c == '\t' || c == '\r'; }, ' ');
        const std::size_t at = std::min(head.find("<svg"), head.size());
        const std::string_view tag = std::string_view(head).substr(at, head.find('>', at) - at);
        if (const auto box = numbersOf(tag, "viewBox"); box.size() == 4 && box[2] > 0 && box[3] > 0) {
            // A viewBox that doesn't start at 0, 0 sets the pivot at the drawing's own origin:
            // "-50 -80 100 100" puts it 50 from the left and 80 from the top. Otherwise it is the
            // middle.
            const bool ownOrigin = box[0] != 0 || box[1] != 0;
            return {{box[2], box[3]}, ownOrigin ? Vec2{-box[0], -box[1]} : Vec2{box[2] / 2, box[3] / 2}};
        }
        const auto width = numbersOf(tag, "width"), height = numbersOf(tag, "height");
        if (width.empty() || height.empty()) logError(asset.file.string() + ": the <svg> tag needs a viewBox");
        else shape.size = {width[0], height[0]};
    } else if (SDL_Surface* surface = IMG_Load(asset.file.c_str())) {
        shape.size = {static_cast<float>(surface->w), static_cast<float>(surface->h)};
        SDL_FreeSurface(surface);
    }
    shape.pivot = shape.size / 2;
    return shape;
}

// The library takes the numbers of a gradient's ends for pixels, where drawings mean shares of the shape: "1" is "100%".
std::string withSharesAsPercent(std::string drawing) {
    static const std::regex ends(R"re( (x1|y1|x2|y2|cx|cy|r|fx|fy)="([0-9.]+)")re");
    // The space after the word finds opening tags with attributes and passes over closing ones.
    for (std::size_t at = 0; (at = drawing.find("Gradient ", at)) != std::string::npos;) {
        const std::size_t end = drawing.find('>', at);
        std::string tag = drawing.substr(at, end - at), mended;
        // Gradients in userSpaceOnUse give real coordinates and stay as they are. In the others
        // x2="0.5" becomes x2="50.000000%"; values that already end in a percent sign don't match.
        if (tag.find("userSpaceOnUse") == std::string::npos) {
            auto from = tag.cbegin();
            for (std::sregex_iterator m(tag.begin(), tag.end(), ends), none; m != none; ++m) {
                mended.append(from, (*m)[0].first);
                mended += " " + (*m)[1].str() + "=\"" + std::to_string(std::stof((*m)[2]) * 100) + "%\"";
                from = (*m)[0].second;
            }
            mended.append(from, tag.cend());
            drawing.replace(at, tag.size(), mended);
        }
        // Steps over the nine characters just found, or the same tag would be found again for
        // ever.
        at += 9;
    }
    return drawing;
}

// Tiles need a whole number of pixels across, or a thin line would show where they join.
Image load(const SpriteAsset& asset, float scale, Surround surround) {
    const Vec2 size = shapeOf(Sprite(&asset)).size;
    SDL_Surface* surface = nullptr;
    const int width = std::max(1, static_cast<int>(std::lround(size.x * scale))), height = std::max(1, static_cast<int>(std::lround(size.y * scale)));
    // Only one side is given to the library and the other follows from the proportions. For tiling
    // it is the width, which then comes out whole; otherwise the longer side, where rounding
    // matters least.
    const bool byWidth = size.x >= size.y || surround == Surround::Itself;
    if (asset.isDrawing()) {
        std::ifstream file(asset.file);
        const std::string drawing = withSharesAsPercent({std::istreambuf_iterator<char>(file), {}});
        SDL_RWops* text = SDL_RWFromConstMem(drawing.data(), static_cast<int>(drawing.size()));
        surface = byWidth ? IMG_LoadSizedSVG_RW(text, width, 0) : IMG_LoadSizedSVG_RW(text, 0, height);
        SDL_RWclose(text);
    } else surface = IMG_Load(asset.file.c_str());
    if (!surface) {
        logError(asset.file.string() + ": this picture can't be read (" + IMG_GetError() + ")");
        // This single pixel is kept like a real image, so the file isn't read again and reported
        // in every frame.
        return Image(1, 1);
    }
    Image image(surface);
    // The scale after rounding, not the one asked for: 100 units at 0.333 become 33 pixels, hence
    // 0.33. Other images are halved while at least twice too large, so one of scale 1 wanted at
    // 0.3 stops at 0.5; they are never enlarged.
    if (asset.isDrawing()) image.scale = byWidth ? static_cast<float>(width) / size.x : static_cast<float>(height) / size.y;
    else while (image.scale >= 2 * scale && image.width > 1 && image.height > 1) image = image.halved();
    return image;
}

// Gives the box of visible pixels as shares of the picture, y upward. In an image of 96 x 96 with
// columns 24 to 71 and rows 12 to 83 painted, left is 0.25, bottom 0.125, width 0.5 and height
// 0.75. A picture with nothing visible gives an empty box.
Rect measurePaintedPart(const SpriteAsset& asset) {
    const Vec2 size = shapeOf(Sprite(&asset)).size;
    const Image image = load(asset, measured_at / std::max(size.x, size.y), Surround::Nothing);
    int left = image.width, right = 0, top = image.height, bottom = 0;
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            // The topmost byte decides here: it must be at least 0x30, 48 of 255, whatever the
            // lower ones hold.
            if (image.row(y)[x] < seen_from) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    }
    if (left >= right) return {};
    const auto width = static_cast<float>(image.width), height = static_cast<float>(image.height);
    return {static_cast<float>(left) / width, 1 - static_cast<float>(bottom) / height, static_cast<float>(right - left) / width, static_cast<float>(bottom - top) / height};
}

}  // namespace

void listPictures(const fs::path& folder) {
    std::error_code missing;
    std::vector<fs::path> files;
    for (const auto& entry : fs::recursive_directory_iterator(folder, missing))
        if (const auto kind = entry.path().extension(); kind == ".svg" || kind == ".png") files.push_back(entry.path());
    if (missing) logWarning(folder.string() + ": no pictures there");
    // The order in which a folder is read isn't fixed; sorted, the same file wins whenever two
    // share a name.
    std::ranges::sort(files);
    for (const fs::path& file : files) {
        // The name is the file's without folder and ending, so tree.svg and tree.png clash even in
        // different folders. Listing the same file twice does no harm.
        const auto [at, isNew] = pictures().try_emplace(file.stem().string());
        SpriteAsset& asset = at->second;
        if (!isNew && asset.file != file) {
            logError(file.string() + ": there is already a picture of this name, " + asset.file.string());
            continue;
        }
        asset.name = at->first;
        asset.file = file;
    }
}

Sprite Sprite::named(std::string_view name) {
    if (name.empty()) return {};
    const auto at = pictures().find(name);
    if (at != pictures().end()) return Sprite(&at->second);
    logWarning("no picture is named '" + std::string(name) + "'");
    return {};
}

std::string_view Sprite::name() const { return asset_ ? std::string_view(asset_->name) : std::string_view(); }

// Reads the file at the first call and writes the result into the asset. imageOf() calls this
// before it hands a picture on, so the threads that make images find the shape there and only read
// it.
const PictureShape& shapeOf(Sprite sprite) {
    static const PictureShape none{};
    if (!sprite) return none;
    auto& shape = sprite.asset()->shape;
    if (!shape) shape = readShape(*sprite.asset());
    return *shape;
}

const Rect& paintedPartOf(Sprite sprite) {
    static const Rect none{};
    if (!sprite) return none;
    auto& part = sprite.asset()->paintedPart;
    if (!part) part = measurePaintedPart(*sprite.asset());
    return *part;
}

namespace {

struct Wanted {
    const SpriteAsset* asset;
    int step;
    Look look;
    Surround surround;
    bool operator==(const Wanted&) const = default;
};
using Made = std::pair<Wanted, Image>;

constexpr std::size_t made_side_by_side = 3, made_in_a_row = 4;   // whoever needs one of them now waits for no more than these

// Some that are in the making, one after the other.
struct Coming {
    // What the thread will deliver, known here before it is done, so that nothing is ordered twice
    // and finish() can tell whom to wait for.
    std::vector<Wanted> wanted;
    std::future<std::vector<Made>> made;

    bool isReady() const { return made.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }
    bool holdsOneOf(const std::vector<Wanted>& some) const {
        return std::ranges::any_of(wanted, [&](const Wanted& one) { return contains(some, one); });
    }
};

// What the present frame can't show at all, and what may come in a later one.
std::vector<Wanted> missing, soon;
bool preparing = false, standInsAllowed = false, isForLater = false;
float usualScale = 1;

// At the game's end they are waited for before the pictures go.
std::vector<Coming>& coming() {
    // Called first so that its map is built before this list and destroyed after it. The futures
    // wait for their threads when they are destroyed, and those threads still read the assets.
    pictures();
    static std::vector<Coming> all;
    return all;
}

// In a talk the camera comes close to people. What is wide stands behind them and is only stretched: made anew for each of these views,
// it took more memory than all the rest of the game.
float largestScale(Vec2 size) {
    // A side of 200 may be drawn up to 20.48 times as large. A side of 1000 is a backdrop: at a
    // usual scale of 2 it stops at 2.38 instead of 4.096.
    const float side = std::max(size.x, size.y), largest = longest_side / side;
    return side < backdrop_from ? largest : std::min(largest, sharpest_backdrop * usualScale);
}

// Runs on several threads at once, so it must not touch the kept images or the lists.
Image make(const Wanted& one) {
    const Vec2 size = shapeOf(Sprite(one.asset)).size;
    Image image = load(*one.asset, std::exp2(static_cast<float>(one.step) / steps_per_doubling), one.surround);
    // Cuts off a last row that the picture fills only in part, which would show between tiles.
    if (one.surround == Surround::Itself) image.height = std::max(1, static_cast<int>(size.y * image.scale));
    image.apply(one.look);
    image.surroundWith(one.surround);
    return image;
}

Image& keep(const Wanted& one, Image image) {
    auto& prepared = one.asset->images[{one.step, one.look, one.surround}];
    // If the same image was made twice, the first stays: references to it may be in use, and its
    // bytes are already counted.
    if (!prepared.image.pixels.empty()) return prepared.image;
    bytesPrepared += image.bytes();
    prepared.usedIn = drawingRound;
    return prepared.image = std::move(image);
}

// The same picture in the nearest size there is.
const Image* standIn(const Wanted& one) {
    SpriteAsset::Prepared* nearest = nullptr;
    int distance = 0;
    for (auto& [key, prepared] : one.asset->images) {
        const auto& [step, look, surround] = key;
        if (prepared.image.pixels.empty() || look != one.look || surround != one.surround) continue;
        // At equal distance the smaller size stays, as the map is in order of steps: for step 8,
        // step 5 wins over 11.
        if (!nearest || std::abs(step - one.step) < distance) nearest = &prepared, distance = std::abs(step - one.step);
    }
    if (!nearest) return nullptr;
    nearest->usedIn = drawingRound;
    return &nearest->image;
}

bool isThere(const Wanted& one) { return one.asset->images.contains({one.step, one.look, one.surround}); }

// Waits only where one of those is in the making that are needed now.
void takeWhatHasCome(const std::vector<Wanted>& neededNow = {}) {
    // get() waits for the whole batch, up to four images, even if one of them is needed. It also
    // leaves the future invalid, by which the line below finds the batches to remove.
    for (Coming& some : coming())
        if (some.isReady() || some.holdsOneOf(neededNow))
            for (Made& one : some.made.get()) keep(one.first, std::move(one.second));
    std::erase_if(coming(), [](const Coming& some) { return !some.made.valid(); });
}

void makeAtOnce(const std::vector<Wanted>& wanted) {
    std::vector<Image> made(wanted.size());
    // Each piece of work writes to its own place, and the images are kept only afterwards, on this
    // thread.
    shareWork(static_cast<int>(wanted.size()), [&](int i) { made[static_cast<std::size_t>(i)] = make(wanted[static_cast<std::size_t>(i)]); });
    for (std::size_t i = 0; i < made.size(); ++i) keep(wanted[i], std::move(made[i]));
}

// As long as something can't be shown at all, nothing is made that only gets sharper: whoever waits for the one would wait for both.
void makeBesideTheGame(std::vector<Wanted> wanted) {
    // What finds no room is dropped, not queued. If it is still drawn, the next frames ask for it
    // again.
    if (coming().size() >= made_side_by_side) return;
    std::erase_if(wanted, [](const Wanted& one) { return std::ranges::any_of(coming(), [&](const Coming& some) { return some.holdsOneOf({one}); }); });
    const auto sharper = std::ranges::stable_partition(wanted, [](const Wanted& one) { return !standIn(one); });
    if (sharper.size() < wanted.size()) wanted.erase(sharper.begin(), sharper.end());
    // With one batch under way two are free, which take up to eight images in turn: the first,
    // third, fifth and seventh go to one, the others to the second.
    std::vector<std::vector<Wanted>> shares(made_side_by_side - coming().size());
    for (std::size_t i = 0; i < std::min(wanted.size(), shares.size() * made_in_a_row); ++i) shares[i % shares.size()].push_back(wanted[i]);
    std::erase_if(shares, [](const auto& share) { return share.empty(); });
    for (auto& share : shares)
        coming().push_back({share, std::async(std::launch::async, [share] {
            std::vector<Made> made;
            // Works on its own copy of the share, since the thread outlives this call.
            for (const Wanted& one : share) made.emplace_back(one, make(one));
            return made;
        })});
}

}  // namespace

Preparing::Preparing(float scale, bool onlyTheRightSize) {
    preparing = true;
    usualScale = scale;
    standInsAllowed = !onlyTheRightSize;
    takeWhatHasCome();
}

Preparing::~Preparing() { preparing = false; }

// Returns true if something asked for had no image to show. By then it has been made, but what was
// drawn meanwhile lacks it.
bool Preparing::finish() {
    const bool isIncomplete = !missing.empty();
    if (isIncomplete) {
        // First takes over, waiting if need be, what is already being made, and then makes just
        // the rest. The other way round, the same image would be made twice.
        takeWhatHasCome(missing);
        std::erase_if(missing, isThere);
        makeAtOnce(std::exchange(missing, {}));
    }
    // Comes after the urgent ones, so that threads started here don't compete with them.
    makeBesideTheGame(std::exchange(soon, {}));
    return isIncomplete;
}

ForLater::ForLater() : before_(std::exchange(isForLater, standInsAllowed)) {}
ForLater::~ForLater() { isForLater = before_; }

const Image& imageOf(Sprite sprite, float scale, Look look, Surround surround) {
    static const Image none;   // without a pixel it isn't drawn: whoever read on as far as the real one reaches would leave it
    if (!sprite) return none;
    const SpriteAsset& asset = *sprite.asset();
    // Rounds up, so that images are shrunk rather than enlarged: 1.5 gives step 4, a scale of
    // about 1.59. Taking off 0.05 keeps a scale a hair above a step, such as 2.005, from needing
    // the next one. The lower limit keeps the logarithm finite for a scale of 0.
    const int step = static_cast<int>(std::ceil(std::log2(std::clamp(scale, 0.01f, largestScale(shapeOf(sprite).size))) * steps_per_doubling - 0.05f));
    if (const auto ready = asset.images.find({step, look, surround}); ready != asset.images.end()) {
        ready->second.usedIn = drawingRound;
        return ready->second.image;
    }
    const Wanted wanted{&asset, step, look, surround};
    // Outside a Preparing there is no finish() to make it later, so the caller waits here.
    if (!preparing) return keep(wanted, make(wanted));
    if (const Image* other = standInsAllowed ? standIn(wanted) : nullptr) {
        addOnce(soon, wanted);
        return *other;
    }
    addOnce(isForLater ? soon : missing, wanted);
    return none;
}

bool forgetOldImages(std::size_t most, unsigned long unusedFor) {
    // Each call counts as one drawing round, and only every thirtieth looks any further.
    if (++drawingRound % rounds_between_looks || bytesPrepared < most) return false;

    // The largest go first, and the smallest stay for long: signs and faces are seen again in every place.
    struct Old { std::size_t bytes; SpriteAsset* asset; decltype(SpriteAsset::images)::const_iterator image; };
    std::vector<Old> all;
    for (auto& [name, asset] : pictures())
        for (auto at = asset.images.cbegin(); at != asset.images.cend(); ++at)
            if (const auto unseen = drawingRound - at->second.usedIn, bytes = at->second.image.bytes(); unseen >= unusedFor && unseen * bytes >= worth_forgetting)
                all.push_back({bytes, &asset, at});
    std::ranges::sort(all, std::greater(), &Old::bytes);
    const std::size_t before = bytesPrepared;
    for (const Old& one : all) {
        // An asset's last image stays until twice the limit is reached, as it can stand in for
        // other sizes. The number of images is asked anew for each entry, because earlier turns of
        // this loop may have left just one.
        if (bytesPrepared < (one.asset->images.size() > 1 ? most : 2 * most)) continue;
        bytesPrepared -= one.bytes;
        // Ends the references that imageOf() gave out for this image; the iterators noted for the
        // others stay valid.
        one.asset->images.erase(one.image);
    }
    return bytesPrepared < before;
}

}  // namespace engine
