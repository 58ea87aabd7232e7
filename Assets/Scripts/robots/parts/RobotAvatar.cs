using System.Globalization;
using Frame = Tarnwel.CreatureAvatar.Frame;

namespace Tarnwel;

/// <summary>
/// Small square pictures of robots, walkers and pets. Each has a frame: how far it is zoomed and shifted in its square. Frames
/// are tuned by hand and kept in the configuration as "key;scale;x;y".
/// </summary>
public static partial class RobotAvatar
{
    const float LEAST_SCALE = 0.05f;

    /// <summary>Pixels by which a square may change without its picture being laid out again.</summary>
    const float HAIR = 0.001f;
    static readonly Vector2 MIDDLE = new(0.5f);

    /// <summary>Makes a picture in its natural size under a parent.</summary>
    public delegate UiObject Composer(UiObject parent);

    public static string Key(RobotPicker.Unit unit) => unit.Hero ? "hero" : unit.Head.Sheet + "|" + unit.Body.Sheet;
    public static string WalkerKey(string id) => "walker:" + id;
    public static string PetKey(string key) => "pet:" + key;

    public static Sprite WalkerSprite(string id) =>
        Array.Find(WalkerKind.All, kind => kind.Id == id) is { } walker ? Tex.One(walker.Sheet.Prefix + "_idle") : null;

    public static Sprite PetSprite(string key) => PetKind.Of(key)?.Frames("idle") is [var first, ..] ? first : null;

    /// <summary>Returns a composer that shows one sprite; null without a sprite.</summary>
    public static Composer Picture(Sprite sprite) => !sprite.Lives() ? null : parent =>
    {
        var picture = new UiObject("picture", parent) { Size = sprite.Rect.Size };
        var image = picture.Add<Image>();
        (image.Sprite, image.CatchesPointer) = (sprite, false);
        return picture;
    };

    static Composer Picture(RobotPicker.Unit unit) => parent => RobotPicker.Compose(parent, unit);

    /// <summary>Returns how the settings frame the picture with this key.</summary>
    public static Frame Get(string key)
    {
        foreach (string line in GameConfig.I.game.robotAvatars)
            if (line.Split(';') is [var name, var scale, var x, var y] && name == key)
                return new(Math.Max(Num(scale), LEAST_SCALE), Num(x), Num(y));
        return Frame.Plain;
    }

    static float Num(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float n) && float.IsFinite(n) ? n : 0;

    /// <summary>Takes over the frames that differ from the present ones, in the running game and in the file.</summary>
    public static void Save(IEnumerable<KeyValuePair<string, Frame>> frames)
    {
        Dictionary<string, Frame> changed = new(frames.Where(static pair => pair.Value != Get(pair.Key)));
        string[] lines = [.. changed.Where(static pair => !pair.Value.IsPlain).Select(static pair => Line(pair.Key, pair.Value))];
        GameConfig.ChangeFields(config =>
        {
            var others = config.game.robotAvatars.Where(line => !changed.ContainsKey(line.Split(';')[0]));
            config.game.robotAvatars = [.. others, .. lines];
        });
    }

    static string Line(string key, Frame f) => string.Create(CultureInfo.InvariantCulture, $"{key};{f.Scale};{f.X};{f.Y}");

    /// <summary>
    /// Replaces the holder's content by the picture, framed in a square whose side is "box". Returns it; null if it is empty.
    /// </summary>
    public static UiObject Lay(UiObject holder, Composer compose, float box, Frame frame)
    {
        for (int i = holder.Children.Count - 1; i >= 0; i--) holder.Children[i].Discard();
        if (compose?.Invoke(holder) is not { Size: { X: > 0, Y: > 0 } size } picture) return null;
        SettingsMenu.At(picture, MIDDLE, MIDDLE, new Vector2(frame.X, frame.Y) * box, size);
        picture.Scale = new(frame.Scale * box / Math.Max(size.X, size.Y));
        return picture;
    }

    /// <summary>Puts the picture of a robot, or of the hero, into a square box that cuts off what is outside.</summary>
    public static UiObject Fit(UiObject cell, RobotPicker.Unit unit, float box, Vector2 anchor, Vector2 at)
    {
        var holder = Holder(cell);
        SettingsMenu.At(holder, anchor, MIDDLE, at, new(box));
        Lay(holder, Picture(unit), box, Get(Key(unit)));
        return holder;
    }

    static UiObject Holder(UiObject parent)
    {
        var holder = new UiObject("avatar", parent);
        holder.Add<ClipMask>();
        return holder;
    }

    /// <summary>
    /// Returns a painter for a button's face, framed as the settings have it for the key. The picture covers the whole button.
    /// </summary>
    public static Action<UiObject, Color> Icon(string key, Sprite sprite) => (slot, color) =>
    {
        var holder = Holder(slot);
        SettingsMenu.Fill(holder, Vector2.Zero, Vector2.One, -slot.OffsetMin, -slot.OffsetMax);
        holder.Add<IconFit>().Init(key, Picture(sprite), color);
    };

    /// <summary>
    /// Lays out its picture again whenever its square changes size or the frames are saved. The picture is dimmed unless its
    /// button is lit.
    /// </summary>
    public sealed class IconFit : Component
    {
        const float DIMMED = 0.7f;

        string key;
        Composer compose;

        /// <summary>Colour of the button's ink: ACCENT while it is lit.</summary>
        Color col;

        /// <summary>Side of the square in which the picture is laid out now; −1 before.</summary>
        float laid = -1;

        /// <summary>The settings' frames by which the picture is laid out now.</summary>
        string[] framedBy;

        public void Init(string key, Composer compose, Color tint) => (this.key, this.compose, col) = (key, compose, tint);

        protected override void OnLate()
        {
            var holder = (UiObject)Object;
            float box = Math.Min(holder.Rect.W, holder.Rect.H);
            var frames = GameConfig.I.game.robotAvatars;
            if (box <= 0 || compose == null || Math.Abs(box - laid) < HAIR && frames == framedBy) return;
            (laid, framedBy) = (box, frames);
            var picture = Lay(holder, compose, box, Get(key));
            picture?.Get<Image>()?.Color = Color.White.WithAlpha(col == CheatIcons.ACCENT ? 1 : DIMMED);
        }
    }
}
