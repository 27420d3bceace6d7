/*
 * Turns a list of patches into premultiplied pixels. The canvas is cut into bands of rows that are
 * shared out as work, so no two pieces write the same row; within a band the patches are laid over
 * one another in the order of the list. For each row Sides tells which pixels a patch covers, Walk
 * reads the image along them, and one of the fill functions blends the result in. Drawing only the
 * changes narrows each band to the columns where two lists differ, and needs a canvas that still
 * shows the earlier list.
 */
#include "engine/drawing/display_list_private.h"

#include "engine/platform/workers.h"

#include <algorithm>
#include <cstring>
#include <span>

namespace engine {

namespace {

constexpr int rows_per_piece_of_work = 24;

// Two pixels, or one in the lower half, of four channels each.
using Wide = std::uint16_t __attribute__((vector_size(16)));
using Bytes = std::uint8_t __attribute__((vector_size(8)));

// Gives each channel 16 bits, in the order blue, green, red, alpha: 0x80FF0000 becomes 0, 0, 255,
// 128. A channel times a weight of up to 256 then still fits, as 255 * 256 = 65280.
Wide widen(std::uint64_t pixels) {
    // Written out, since the compiler makes six instructions of a plain conversion where this takes one.
    using SixteenBytes = std::uint8_t __attribute__((vector_size(16)));
    using TwoLongs = std::uint64_t __attribute__((vector_size(16)));
    const auto bytes = reinterpret_cast<SixteenBytes>(TwoLongs{pixels, 0});
    return reinterpret_cast<Wide>(__builtin_shufflevector(bytes, SixteenBytes{}, 0, 16, 1, 17, 2, 18, 3, 19, 4, 20, 5, 21, 6, 22, 7, 23));
}
// Keeps the lower pixel and the low byte of each channel, so values above 255 have to be dealt
// with before.
std::uint32_t narrow(Wide pixel) {
    const Bytes bytes = __builtin_convertvector(pixel, Bytes);
    std::uint32_t p;
    std::memcpy(&p, &bytes, 4);
    return p;
}
Wide all(unsigned value) {
    const auto v = static_cast<std::uint16_t>(value);
    return Wide{v, v, v, v, v, v, v, v};
}
// Copied byte by byte, since a pixel's address need not be a multiple of eight.
std::uint64_t twoPixels(const std::uint32_t* from) {
    std::uint64_t two;
    std::memcpy(&two, from, 8);
    return two;
}

bool isOneColor(std::uint64_t pair) { return pair == std::rotl(pair, 32); }

// The front is premultiplied, so only what is behind gets weighted. Adding the top bit stretches
// alpha from 0..255 to 0..256: 255 leaves nothing of what is behind, 0 leaves all of it, and 128
// leaves 127/256, which makes 99 of 200.
std::uint32_t over(std::uint32_t behind, Wide front, std::uint32_t frontAlpha) {
    const unsigned rest = 256 - (frontAlpha + (frontAlpha >> 7));
    const Wide sum = front + (widen(behind) * all(rest) >> 8);
    // The comparison sets all bits of a channel that went past 255, and narrowing makes 255 of
    // that. Without it the sum would wrap round to dark.
    return narrow(sum | (sum > all(255)));   // added light ends at white
}

// The same for a row of pixels, two at a time.
void layOver(std::uint32_t* to, int count, Wide front, std::uint32_t frontAlpha) {
    const Wide rest = all(256 - (frontAlpha + (frontAlpha >> 7)));
    // The front must hold its colour in both halves here; an odd last pixel takes the lower one.
    for (; count >= 2; count -= 2, to += 2) {
        const Wide sum = front + (widen(twoPixels(to)) * rest >> 8);
        const Bytes both = __builtin_convertvector(sum | (sum > all(255)), Bytes);
        std::memcpy(to, &both, 8);
    }
    if (count) *to = over(*to, front, frontAlpha);
}

// How many pixels, up to `most`, look like the first of them, in this row of an image and in the next.
int alike(const std::uint32_t* upper, const std::uint32_t* lower, int most) {
    using Four = std::uint32_t __attribute__((vector_size(16)));
    const Four up = Four{} + *upper, low = Four{} + *lower;
    int count = 1;
    for (Four u, l; count + 4 <= most; count += 4) {
        std::memcpy(&u, upper + count, 16);
        std::memcpy(&l, lower + count, 16);
        const auto differs = reinterpret_cast<std::uint64_t __attribute__((vector_size(16)))>((u ^ up) | (l ^ low));
        // The block with the difference isn't counted; the loop below goes through it pixel by
        // pixel.
        if (differs[0] | differs[1]) break;
    }
    while (count < most && upper[count] == *upper && lower[count] == *lower) ++count;
    return count;
}

// Reads the image along a row of the canvas, smoothly between its pixels. Places count in 1/65536 of an image pixel.
struct Walk {
    const std::uint32_t* pixels;
    std::ptrdiff_t stride;
    // Whole image pixels stand above the lowest 16 bits, the share on the way to the next one
    // within them.
    std::int64_t x, y, stepX, stepY;

    Walk(const Patch& shape, int canvasX, int canvasY) : pixels(shape.image->row(0)), stride(shape.image->stride()) {
        // Both canvas and image are measured at the middles of their pixels. An image at its own
        // size and at origin 0 gives 0 + 0.5 - 0.5 = 0, so its first pixel is read unblurred.
        const double px = canvasX + 0.5, py = canvasY + 0.5;
        x = fixed(shape.origin.x + px * shape.u.x + py * shape.v.x - 0.5);
        y = fixed(shape.origin.y + px * shape.u.y + py * shape.v.y - 0.5);
        stepX = fixed(shape.u.x);
        stepY = fixed(shape.u.y);
    }
    // A cast cuts toward zero; lifted above zero first, the number is cut downward instead, so
    // -0.5 becomes -1 and not 0. This holds for places down to -16777216 image pixels.
    static std::int64_t fixed(double v) {   // rounds down, quicker than the library does
        constexpr std::int64_t lift = std::int64_t{1} << 40;
        return static_cast<std::int64_t>(v * 65536 + lift) - lift;
    }
    void next() { x += stepX; y += stepY; }

    // The four pixels between which it stands.
    struct Pairs { std::uint64_t up, low; };
    // At an image's edge the place may be half a pixel before the first one, and the shift then
    // gives -1. So an image needs a rim of pixels around it that can be read.
    Pairs around() const {
        const std::uint32_t* upper = pixels + (y >> 16) * stride + (x >> 16);
        return {twoPixels(upper), twoPixels(upper + stride)};
    }

    // False where the image is empty.
    bool read(Wide& pixel) const {
        const auto [up, low] = around();
        if ((up | low) == 0) return false;
        // The top eight bits of the fraction are the weights: at 1.25 the image's pixel 1 counts
        // 192 and pixel 2 counts 64.
        const unsigned right = x >> 8 & 255, down = y >> 8 & 255;
        const Wide column = (widen(up) * all(256 - down) + widen(low) * all(down)) >> 8;
        const auto l = static_cast<std::uint16_t>(256 - right), r = static_cast<std::uint16_t>(right);
        const Wide weighted = column * Wide{l, l, l, l, r, r, r, r};
        // Adding the swapped halves joins the left and right pixel and leaves the result in both
        // halves, as layOver wants it.
        pixel = (weighted + __builtin_shufflevector(weighted, weighted, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8;
        return true;
    }
};

// The pixel at `to` is no longer covered; with from >= to the span is empty.
struct Span { int from, to; };

// Which pixels of a row a patch covers. Neighbours that share an edge never touch the same pixel and leave none between them.
class Sides {
public:
    explicit Sides(const Patch& patch) : clip_(patch.clip), count_(static_cast<std::size_t>(patch.pointCount)) {
        for (std::size_t i = 0; i < count_; ++i) {
            Vec2 a = patch.points[i], b = patch.points[(i + 1) % count_];
            // Every side runs downward, whichever way its patch goes round. Two neighbours thus
            // calculate a shared edge from the same numbers and get exactly the same x.
            if (a.y > b.y) std::swap(a, b);
            sides_[i] = {a, b.y, b.y > a.y ? (b.x - a.x) / (b.y - a.y) : 0};
            top = std::min(top, a.y);
            bottom = std::max(bottom, b.y);
        }
    }

    Span at(int y) const {
        const float middle = static_cast<float>(y) + 0.5f;
        // Where no side crosses the row, these starting values end as an empty span.
        float left = 1e9f, right = -1e9f;
        for (std::size_t i = 0; i < count_; ++i) {
            const Side& side = sides_[i];
            // The lower end doesn't count, so a corner on the middle of a row belongs to one of
            // its two sides only. Level sides never match.
            if (!(side.from.y <= middle && middle < side.toY)) continue;
            const float x = side.from.x + (middle - side.from.y) * side.slope;
            left = std::min(left, x);
            right = std::max(right, x);
        }
        // The right end is rounded like the left one, so a patch stops just where its neighbour
        // begins.
        return {std::max(firstPixel(left), clip_.left), std::min(firstPixel(right), clip_.right)};
    }

    float top = 1e9f, bottom = -1e9f;

private:
    static int firstPixel(float x) {   // whose middle is not left of x
        constexpr int lift = 1 << 20;
        // Rounds x - 0.5 up: 3.4 and 3.5 give pixel 3, 3.6 gives 4. The clamp keeps the lifted
        // number positive, without which the cast would cut the wrong way.
        return lift - static_cast<int>(lift + 0.5 - static_cast<double>(std::clamp(x, -1e5f, 1e5f)));
    }

    struct Side {
        Vec2 from;
        float toY, slope;
    };
    std::array<Side, 4> sides_;
    PixelBox clip_;
    std::size_t count_;
};

void fillPlain(std::uint32_t* to, Span span, Wide color) {
    const std::uint32_t plain = narrow(color), alpha = plain >> 24;
    // What is opaque needs no look at the pixels behind.
    if (alpha == 255) std::fill(to + span.from, to + span.to, plain);
    else layOver(to + span.from, span.to - span.from, __builtin_shufflevector(color, color, 0, 1, 2, 3, 0, 1, 2, 3), alpha);
}

// Our drawings are flat: most pixels lie amid their own colour. Where a picture stands upright, whole stretches of it are
// laid down at once.
template <bool tinted> void fillUpright(std::uint32_t* to, Span span, Walk walk, Wide tint) {
    const int all = span.to - span.from;
    const bool mirrored = walk.stepX < 0;   // then from its right end
    // The search for like pixels goes only to the right in the image, so a mirrored row is laid
    // from its last pixel backward.
    if (mirrored) {
        walk.x += (all - 1) * walk.stepX;
        walk.stepX = -walk.stepX;
    }
    for (int done = 0, count; done < all; done += count, walk.x += count * walk.stepX) {
        const auto [up, low] = walk.around();
        count = 1;
        // Amid four pixels of one colour the place between them doesn't matter, so the result
        // serves as far as that colour goes.
        if (isOneColor(up) && isOneColor(low)) {
            const std::int64_t first = walk.x >> 16, last = (walk.x + (all - done - 1) * walk.stepX) >> 16;
            const std::uint32_t* upper = walk.pixels + (walk.y >> 16) * walk.stride + first;
            // One pixel more than the columns from first to last, since the last place also reads
            // its right neighbour.
            const int same = alike(upper, upper + walk.stride, static_cast<int>(last - first) + 2);
            // The colour holds until the right neighbour would be a different one. From 10.25 with
            // columns 10 to 14 alike, that is 3.75 further on; with steps of 0.5 it makes 8
            // pixels. A pair of one colour means at least two alike, so count is never 0.
            const auto way = static_cast<std::uint32_t>(((first + same - 1) << 16) - walk.x), step = static_cast<std::uint32_t>(walk.stepX);
            count = std::min(all - done, static_cast<int>((way + step - 1) / step));
        }
        Wide front;
        // An empty stretch is skipped whole, as the loop still moves on by count.
        if (!walk.read(front)) continue;
        if constexpr (tinted) front = front * tint >> 8;
        const std::uint32_t alpha = front[3];
        std::uint32_t* const part = to + (mirrored ? span.to - done - count : span.from + done);
        if (alpha == 255) std::fill_n(part, count, narrow(front));
        else layOver(part, count, front, alpha);
    }
}

// A turned picture: the last result serves the next pixel as well.
template <bool tinted> void fillTurned(std::uint32_t* to, Span span, Walk walk, Wide tint) {
    std::uint64_t lastPair = 0;
    Wide last{};
    std::uint32_t lastPixel = 0;
    for (int x = span.from; x < span.to; ++x, walk.next()) {
        const auto [up, low] = walk.around();
        // The remembered pair is of one colour, so all four pixels match it. It starts as 0, which
        // lets empty places pass without being read.
        if (up == lastPair && low == lastPair) {
            const std::uint32_t alpha = lastPixel >> 24;
            if (alpha == 255) to[x] = lastPixel;
            else if (up) to[x] = over(to[x], last, alpha);
            continue;
        }
        Wide front;
        if (!walk.read(front)) continue;
        if constexpr (tinted) front = front * tint >> 8;
        const std::uint32_t alpha = front[3], pixel = narrow(front);
        to[x] = alpha == 255 ? pixel : over(to[x], front, alpha);
        // Only a result that doesn't depend on the place between the pixels may be used again.
        if (up == low && isOneColor(up)) {
            lastPair = up;
            last = front, lastPixel = pixel;
        }
    }
}

template <bool tinted> void fillFromImage(std::uint32_t* to, Span span, const Walk& walk, Wide tint) {
    // fillUpright stays in one row of the image and divides by stepX, so all else goes the slower
    // way.
    if (walk.stepY == 0 && walk.stepX != 0) fillUpright<tinted>(to, span, walk, tint);
    else fillTurned<tinted>(to, span, walk, tint);
}

// How much of each pixel the masks leave, 0 to 256.
void maskRow(std::vector<std::uint16_t>& left, const DisplayList& list, const Patch& shape, int y, Span span) {
    // Counted from the start of the span; where no mask reaches, it stays 0.
    left.assign(static_cast<std::size_t>(span.to - span.from), 0);
    for (int m = shape.firstMask; m < shape.firstMask + shape.maskCount; ++m) {
        const Patch& mask = list.masks[static_cast<std::size_t>(m)];
        const Span covered = Sides(mask).at(y);
        const Span both{std::max(span.from, covered.from), std::min(span.to, covered.to)};
        if (both.from >= both.to) continue;
        Walk walk(mask, both.from, y);
        for (int x = both.from; x < both.to; ++x, walk.next()) {
            Wide pixel;
            // Masks that overlap don't add up: the strongest counts. An alpha of 64 leaves 64 of
            // 256 inside the masks and 192 outside.
            auto& share = left[static_cast<std::size_t>(x - span.from)];
            if (walk.read(pixel)) share = std::max<std::uint16_t>(share, static_cast<std::uint16_t>(pixel[3] + (pixel[3] >> 7)));
        }
    }
    if (!shape.insideMasks)
        for (auto& share : left) share = static_cast<std::uint16_t>(256 - share);
}

void fillMasked(std::uint32_t* to, Span span, Walk walk, Wide tint, const std::vector<std::uint16_t>& left) {
    for (int x = span.from; x < span.to; ++x, walk.next()) {
        Wide front;
        const unsigned share = left[static_cast<std::size_t>(x - span.from)];
        if (share == 0 || !walk.read(front)) continue;
        // Alpha shrinks along with the colours, which keeps the pixel premultiplied.
        front = (front * tint >> 8) * all(share) >> 8;
        to[x] = over(to[x], front, front[3]);
    }
}

void drawRows(const DisplayList& list, Image& canvas, int top, int bottom, Span part) {
    std::vector<std::uint16_t> left;
    for (const Patch& shape : list.shapes) {
        const Sides sides(shape);
        // The limits keep far-off corners within what an int can hold. A row too many at either
        // end does no harm, since its span comes out empty.
        const int from = std::max({top, shape.clip.top, static_cast<int>(std::max(sides.top, -1.f))});
        const int to = std::min({bottom, shape.clip.bottom, static_cast<int>(std::min(sides.bottom, 1e6f)) + 1});
        if (from >= to) continue;

        const auto& t = shape.tint;
        const Wide tint{t[0], t[1], t[2], t[3], t[0], t[1], t[2], t[3]};
        // An image of a single pixel has one colour everywhere, so nothing has to be read along
        // the row.
        const bool plain = shape.image->width == 1 && shape.image->height == 1 && shape.maskCount == 0;
        const bool tinted = t != std::array<std::uint16_t, 4>{256, 256, 256, 256};
        for (int y = from; y < to; ++y) {
            const Span all = sides.at(y), span{std::max(all.from, part.from), std::min(all.to, part.to)};
            if (span.from >= span.to) continue;
            std::uint32_t* row = canvas.row(y);
            if (plain) fillPlain(row, span, widen(*shape.image->row(0)) * tint >> 8);
            else if (shape.maskCount || shape.insideMasks) {
                maskRow(left, list, shape, y, span);
                fillMasked(row, span, Walk(shape, span.from, y), tint, left);
            } else if (tinted) fillFromImage<true>(row, span, Walk(shape, span.from, y), tint);
            else fillFromImage<false>(row, span, Walk(shape, span.from, y), tint);
        }
    }
}

// Rounded up: 100 rows make 5 pieces, the last with 4 rows.
int piecesOf(const Image& canvas) { return (canvas.height + rows_per_piece_of_work - 1) / rows_per_piece_of_work; }

void drawPiece(const DisplayList& list, Image& canvas, int piece, Span part) {
    drawRows(list, canvas, piece * rows_per_piece_of_work, std::min(canvas.height, (piece + 1) * rows_per_piece_of_work), part);
}

// Of each piece of work the columns that have to be painted anew.
class Changes {
public:
    // Starting from the right edge to 0, each span is empty until the first change widens it; a
    // piece that stays so paints nothing.
    explicit Changes(const Image& canvas) : parts_(static_cast<std::size_t>(piecesOf(canvas)), Span{canvas.width, 0}) {}

    void add(const Patch& shape) {
        const auto points = std::span(shape.points).first(static_cast<std::size_t>(shape.pointCount));
        const auto [left, right] = std::ranges::minmax(points, {}, &Vec2::x);
        const auto [top, bottom] = std::ranges::minmax(points, {}, &Vec2::y);
        const auto pixel = [](float at, int least, int most) { return static_cast<int>(std::clamp(at, static_cast<float>(least), static_cast<float>(most))); };
        const PixelBox& clip = shape.clip;
        // A little wider than the patch, to make up for the rounding: from 10.4 to 20.6 it takes
        // columns 9 to 21.
        const Span columns{pixel(left.x - 1, clip.left, clip.right), pixel(right.x + 2, clip.left, clip.right)};
        const int firstRow = pixel(top.y - 1, clip.top, clip.bottom), endRow = pixel(bottom.y + 2, clip.top, clip.bottom);
        if (columns.from >= columns.to || firstRow >= endRow) return;
        // Rows 20 to 49 touch pieces 0 to 2. The clip has to lie within the canvas, as the piece
        // is used as an index just as it comes out.
        for (int piece = firstRow / rows_per_piece_of_work; piece <= (endRow - 1) / rows_per_piece_of_work; ++piece) {
            Span& part = parts_[static_cast<std::size_t>(piece)];
            // There is one span for each piece, so two changes far apart also repaint what lies
            // between them.
            part = {std::min(part.from, columns.from), std::max(part.to, columns.to)};
        }
    }

    Span in(int piece) const { return parts_[static_cast<std::size_t>(piece)]; }

private:
    std::vector<Span> parts_;
};

}  // namespace

void DisplayList::clear() {
    // Patches point to the images made for the frame, so they have to go together.
    shapes.clear();
    masks.clear();
    ownImages.clear();
}

bool DisplayList::sameAs(const DisplayList& other) const {
    // Patches are compared by the address of their image, not by its pixels. An image made for one
    // frame may differ at the same address, so lists with such images never count as equal.
    return ownImages.empty() && other.ownImages.empty() && shapes == other.shapes && masks == other.masks;
}

void DisplayList::drawOn(Image& canvas) const {
    shareWork(piecesOf(canvas), [&](int piece) { drawPiece(*this, canvas, piece, {0, canvas.width}); });
}

void DisplayList::drawChangesOn(Image& canvas, const DisplayList& before) const {
    // Patches name masks by number, so after a change there even an equal patch may look
    // different.
    if (!ownImages.empty() || !before.ownImages.empty() || masks != before.masks) return drawOn(canvas);
    // What is new or gone moves all that follows, so the lists are compared from both ends.
    const std::size_t shorter = std::min(shapes.size(), before.shapes.size());
    // If A B C D becomes A X B C D, first is 1 and last is 3, and only X is left. The second loop
    // stops where the first one ended, so no patch is counted from both ends.
    std::size_t first = 0, last = 0;
    while (first < shorter && shapes[first] == before.shapes[first]) ++first;
    while (last < shorter - first && shapes[shapes.size() - 1 - last] == before.shapes[before.shapes.size() - 1 - last]) ++last;
    const bool aligned = shapes.size() == before.shapes.size();
    Changes changes(canvas);
    // Both lists count: what has moved must be painted where it is now and wiped from where it
    // was.
    for (const DisplayList* list : {this, &before})
        for (std::size_t i = first; i < list->shapes.size() - last; ++i)
            if (!aligned || shapes[i] != before.shapes[i]) changes.add(list->shapes[i]);
    // The whole new list is laid again within the changed columns, as patches below and above a
    // change show there too. Nothing clears the canvas first, so the list has to cover it
    // opaquely.
    shareWork(piecesOf(canvas), [&](int piece) { drawPiece(*this, canvas, piece, changes.in(piece)); });
}

}  // namespace engine
