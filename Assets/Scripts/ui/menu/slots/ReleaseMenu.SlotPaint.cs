namespace Tarnwel;

// How the cards look in this frame.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// Seconds in which a card lights up, its play button appears, an emptied slot's picture appears, and a wiped card fades.
    /// </summary>
    const float LIT_T = 0.18f, BADGE_T = 0.22f, SLOT_BORN = 0.7f, SLOT_FADE = 0.3f;

    /// <summary>How far growing things swing beyond their size, as Ease.OutBack takes it.</summary>
    const float OVERSHOOT = 1.7f;

    /// <summary>
    /// Place, size and opacity of a card's picture. In a slot that was just emptied it rises, grows and fades in.
    /// </summary>
    readonly record struct Face(float Y, float Scale, float Alpha);

    void PaintSlots()
    {
        Trails(saves, focus == SlotFocus.Back ? cards.Length : slotSel);
        for (int i = 0; i < cards.Length; i++) PaintCard(cards[i], i);
        bool back = focus == SlotFocus.Back;
        slotBack.Plate.Sprite = PlateSprite(BACK_W, ROW_H, back);
        slotBack.Icon.Color = back ? WHITE : DIM;
    }

    void PaintCard(SlotCard card, int i)
    {
        bool selected = i == slotSel && focus != SlotFocus.Back, wiping = selected && focus == SlotFocus.Wipe;
        card.Lit = Toward(card.Lit, selected, LIT_T);
        card.BadgeK = Toward(card.BadgeK, i == activeSel, BADGE_T);
        float lit = Ease.Smooth(card.Lit);
        var face = FaceOf(card);

        card.Item.Plate.Sprite = PlateSprite(CARD_W, CARD_W, selected && focus is SlotFocus.Card or SlotFocus.Wipe);
        card.Item.Plate.Color = Color.White.WithAlpha(lit);
        PaintPicture(card, i == playSel, lit, face);
        LivePaint(card, i == playSel, face);
        PaintMarks(card, lit);

        bool done = wiping && (wipeLocked || slotErased);
        TrioPaint(card, wiping, wiping ? wipeK : 0, done);
        float ring = done ? 1 : wiping ? wipeK : 0;
        RingPaint(card.Hold, ring);
        (card.Ring.Enabled, card.Ring.Color) = (ring > 0 && card.Filled, Color.White);
        if (selected && card.Filled && slotErased) FadeCard(card, 1 - Ease.Smooth((wipeT - WIPE_BACK - WIPE_PAUSE) / SLOT_FADE));
        PaintBadge(card, focus == SlotFocus.Play && i == activeSel, lit);
    }

    /// <summary>Moves a value towards 1 or 0, all the way within some seconds.</summary>
    static float Toward(float k, bool on, float seconds) => Maths.Toward(k, on ? 1 : 0, Time.RealDelta / seconds);

    /// <summary>Moves the appearance of an emptied slot on by this frame, and returns how the card's picture stands now.</summary>
    static Face FaceOf(SlotCard card)
    {
        if (!card.Filled) card.Born = Toward(card.Born, on: true, SLOT_BORN);
        float k = card.Filled ? 1 : Maths.Clamp01(card.Born);
        return new(SHOT_Y * Ease.OutCubic(k), Grown(k), Ease.Smooth(1.5f * k));
    }

    void PaintPicture(SlotCard card, bool inPlay, float lit, Face face)
    {
        Box(card.Grey.Box, 0, face.Y, SHOT_W * face.Scale, SHOT_H * face.Scale);
        Box(card.Frame.Box, 0, face.Y, SHOT_W * face.Scale, SHOT_H * face.Scale);
        card.Frame.Enabled = !card.Filled;
        card.Frame.Color = Color.Lerp(SHADE_EDGE, EMPTY_EDGE, lit).WithAlpha(face.Alpha);

        bool pictured = card.Filled && card.ShotTex.Lives();
        card.Shot.Enabled = pictured;
        if (pictured)
        {
            ShowShot(card.Shot, card.ShotTex);
            ShowShot(card.Grey, card.GreyTex);
            card.Grey.Material = null;
            card.Grey.Color = Color.Lerp(GREY_TINT, GREY_LIT, lit);
            card.Shot.Color = Color.White.WithAlpha(inPlay ? 1 : 0);
            return;
        }
        card.Grey.Sprite = shotHole;
        card.Grey.Material = card.Filled ? null : NightSkyOf(card, lit);
        card.Grey.Color = card.Grey.Material != null
            ? Color.White.WithAlpha(face.Alpha)
            : Color.Lerp(SHOT_HOLE_SHADE, SHOT_HOLE, lit).WithAlpha(card.Filled ? 1 : face.Alpha);
    }

    void PaintMarks(SlotCard card, float lit)
    {
        card.Sun.Enabled = card.Sol.Enabled = card.Filled;
        float bright = 0.4f + 0.6f * lit;
        card.Sun.Color = (SUN_COL * bright).WithAlpha(1);
        card.Sol.Color = Color.Lerp(NUM_SHADE, WHITE, lit);
        for (int i = 0; i < card.Ach.Length; i++)
        {
            var mark = card.Ach[i];
            mark.Enabled = card.Filled;
            mark.Sprite = FrameAt(card.Got[i] ? achIcons : achOutlines, card.Got[i] ? card.Icon[i] : i);
            mark.Color = card.Got[i] ? new(bright, bright, bright) : Color.White.WithAlpha(0.012f + 0.018f * lit);
        }
    }

    static Sprite FrameAt(Sprite[] frames, int i) => i < frames.Length ? frames[i] : null;

    static void FadeCard(SlotCard card, float k)
    {
        ReadOnlySpan<Graphic> parts = [card.Grey, card.Shot, card.Sun, card.Sol, card.Body, card.Lid, card.Ring];
        foreach (var part in parts) FadeBy(part, k);
        foreach (var mark in card.Ach) FadeBy(mark, k);
    }

    /// <summary>Draws the play button on a card.</summary>
    void PaintBadge(SlotCard card, bool chosen, float lit)
    {
        float scale = card.BadgeK > 0 ? Ease.OutBack(card.BadgeK, OVERSHOOT) : 0, alpha = Ease.Smooth(1.6f * card.BadgeK);
        Box(card.Badge.Box, 0, SHOT_Y, (BADGE_W + 2 * GLOW) * scale, (BADGE_H + 2 * GLOW) * scale);
        card.Badge.Sprite = PlateSprite(BADGE_W, BADGE_H, chosen);
        card.Badge.Color = Color.White.WithAlpha(alpha);
        card.Badge.Enabled = card.BadgeK > 0.001f;
        Put(card.Item.Icon, x: 1, SHOT_Y, scale, (chosen ? WHITE : DIM * (0.55f + 0.45f * lit)).WithAlpha(alpha));
    }

    /// <summary>Places a picture by its middle, sized by a factor; hides it if there is nothing to see.</summary>
    void Put(Image image, float x, float y, float scale, Color colour)
    {
        image.Enabled = colour.A > 0.004f && scale > 0.01f;
        var size = Size(image) * scale;
        Box(image.Box, x, y, size.X, size.Y);
        image.Color = colour;
    }

    static Vector2 Size(Image image) => image.Sprite.Lives() ? image.Sprite.Rect.Size : default;
    static void FadeBy(Graphic g, float k) => g.Color = g.Color with { A = g.Color.A * k };

    /// <summary>Size, as a share of the full one, of what pops up and overshoots a little. k runs from 0 to 1.</summary>
    static float Grown(float k) => k >= 1 ? 1 : 0.35f + 0.65f * Ease.OutBack(k, OVERSHOOT);
}
