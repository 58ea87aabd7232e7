namespace Tarnwel;

/// <summary>Small square portraits of creatures. How each is framed is tuned by hand and kept in the configuration.</summary>
public static partial class CreatureAvatar
{
    const string HOLDER = "avatar";

    /// <summary>A framing is stored as the creature's number, the scale, X and Y.</summary>
    const int STRIDE = 4;
    const float LEAST_SCALE = 0.05f;

    /// <summary>A framing whose numbers all differ by less than this from the plain one isn't stored.</summary>
    const float LEAST_CHANGE = 0.001f;

    static readonly Vector2 MIDDLE = new(0.5f);

    /// <summary>How a portrait is framed. At scale 1 the whole picture just fits; X and Y move it by shares of the box.</summary>
    public readonly record struct Frame(float Scale, float X, float Y)
    {
        public static readonly Frame Plain = new(1, 0, 0);

        public bool IsPlain => Math.Abs(Scale - 1) < LEAST_CHANGE && Math.Abs(X) < LEAST_CHANGE && Math.Abs(Y) < LEAST_CHANGE;
    }

    /// <summary>Returns the framing of the creature with this number in the <see cref="Bestiary"/>.</summary>
    public static Frame Get(int number)
    {
        float[] kept = GameConfig.I.game.avatars;
        for (int i = 0; i + STRIDE <= kept.Length; i += STRIDE)
            if (Maths.RoundInt(kept[i]) == number) return new(Math.Max(kept[i + 1], LEAST_SCALE), kept[i + 2], kept[i + 3]);
        return Frame.Plain;
    }

    /// <summary>Takes over the framings that differ from the present ones, in the running game and in the file.</summary>
    public static void Save(IEnumerable<KeyValuePair<int, Frame>> frames)
    {
        Dictionary<int, Frame> changed = new(frames.Where(static f => f.Value != Get(f.Key)));
        float[] added = [.. changed.Where(static f => !f.Value.IsPlain).SelectMany(static f => Stored(f.Key, f.Value))];
        GameConfig.ChangeFields(config =>
        {
            var others = config.game.avatars.Chunk(STRIDE)
                .Where(kept => kept.Length == STRIDE && !changed.ContainsKey(Maths.RoundInt(kept[0])));
            config.game.avatars = [.. others.SelectMany(static kept => kept), .. added];
        });
    }

    static float[] Stored(int number, Frame frame) => [number, frame.Scale, frame.X, frame.Y];

    /// <summary>
    /// Fits a creature's portrait into a square box, which crops it. A creature without a picture leaves the box empty.
    /// </summary>
    public static void Fit(Image pic, Bestiary.Card card, float box, Vector2 anchor, Vector2 pos, Frame? frame = null)
    {
        SettingsMenu.At(Holder(pic), anchor, MIDDLE, pos, new(box));
        var (sprite, flip) = CreaturePicker.Sprite(card);
        pic.Enabled = sprite.Lives();
        if (!pic.Enabled) return;
        var (scale, x, y) = frame ?? Get(card.Number);
        Vector2 size = sprite.Rect.Size;
        scale *= box / Math.Max(1, Math.Max(size.X, size.Y));
        pic.Sprite = sprite;
        SettingsMenu.At(pic, MIDDLE, MIDDLE, new Vector2(x, y) * box, Maths.Round(size * scale));
        pic.Box.Scale = new(flip ? -1 : 1, 1);
    }

    /// <summary>The box around a picture; it takes the picture's place when it is made.</summary>
    static UiObject Holder(Image pic)
    {
        var parent = (UiObject)pic.Object.Parent;
        if (parent.Name == HOLDER) return parent;
        var holder = new UiObject(HOLDER, parent) { Index = pic.Object.Index };
        holder.Add<ClipMask>();
        pic.Object.SetParent(holder, keepWorld: false);
        return holder;
    }
}
