namespace Tarnwel;

// Lamps that are painted on a thing: their pixels are drawn once more, unlit, and some of them light what is around.
public static partial class LightCore
{
    /// <summary>Opacity below which a lamp's lit pixels aren't drawn.</summary>
    const float FAINT_PIXELS = 0.004f;

    /// <summary>One lamp of one thing. It has no overlay if it is only a light, and no light if it is only pixels.</summary>
    /// <param name="Sheet">Index of the lamp's sheet among those of the thing.</param>
    /// <param name="Masks">The lamp's lit pixels for each frame of that sheet.</param>
    /// <param name="Over">The overlay that draws them.</param>
    /// <param name="At">The light's place, from the thing's own, while the picture isn't flipped.</param>
    internal sealed record Slot(int Sheet, Lamp Lamp, Sprite[] Masks, SpriteRenderer Over, Light2D Light, Vector2 At);

    /// <summary>The lamps painted on one thing, kept bright in the dark.</summary>
    public sealed class Lamps
    {
        /// <summary>
        /// Level: opacity of all its lamps over the picture, 0 to 1. Shade: brightness of their pixels, 0 to 1. Both also dim the
        /// light around them.
        /// </summary>
        public float Level = 1, Shade = 1;

        /// <summary>Colour of all its lights; clear if each lamp has its own.</summary>
        public Color Hue;

        /// <summary>The thing's picture.</summary>
        internal SpriteRenderer Host;

        /// <summary>Sorting orders by which the lamps are above the thing.</summary>
        internal int Offset;

        /// <summary>Names of the sheets, for the log.</summary>
        internal string Names;

        /// <summary>The sheet and the frame that each sprite shows.</summary>
        internal readonly Dictionary<Sprite, (int Sheet, int Frame)> Where = [];
        internal readonly List<Slot> Slots = [];
        readonly Dictionary<string, float> tags = [];
        Sprite shown;
        (int Sheet, int Frame) place = (-1, -1);

        /// <summary>Sets the brightness of the lamps with this tag, 0 to 1.</summary>
        public void Set(string tag, float k) => tags[tag] = Maths.Clamp01(k);
        public float Of(string tag) => tags.GetValueOrDefault(tag, 1);

        /// <summary>Lets a picture that was painted from a frame of the sheets show that frame's lamps.</summary>
        public void Share(Sprite frame, Sprite painted)
        {
            if (Where.TryGetValue(frame, out var at)) Where[painted] = at;
        }

        /// <summary>
        /// Shows the lamps as the thing looks now. Called once in every frame, and again for each view in which it looks otherwise.
        /// </summary>
        public void Sync()
        {
            if (Host.Sprite != shown)
            {
                shown = Host.Sprite;
                place = shown == null ? (-1, -1) : Where.GetValueOrDefault(shown, (-1, -1));
            }
            float all = Host.Enabled && Host.Object.ActiveInTree ? Host.Color.A * Level : 0, seed = (Host.IdOf() & 1023) * 0.37f;
            float pixels = Maths.Clamp01(Cfg.lampPixels), t = WorldTime.Now;
            float power = all > 0 ? Math.Max(Cfg.lampPower, 0) * LightK(Host.Object.Position.X) : 0;
            for (int i = 0; i < Slots.Count; i++)
            {
                var (slot, lamp) = (Slots[i], Slots[i].Lamp);
                bool on = all > 0 && slot.Sheet == place.Sheet && place.Frame >= lamp.From && place.Frame <= lamp.To;
                float k = on ? all * Of(lamp.Tag) * PulseK(lamp.Pulse, t, 1.7f * i + seed) : 0;
                if (slot.Over != null) Lay(slot.Over, on ? slot.Masks[place.Frame] : null, pixels * k);
                if (slot.Light != null) Cast(slot, power * lamp.Power * k * Shade);
            }
        }

        /// <summary>Draws a lamp's lit pixels over the thing.</summary>
        void Lay(SpriteRenderer over, Sprite mask, float alpha)
        {
            over.Enabled = mask != null && alpha > FAINT_PIXELS;
            if (!over.Enabled) return;
            if (over.Sprite != mask || over.FlipX != Host.FlipX || over.FlipY != Host.FlipY)
                (over.Sprite, over.FlipX, over.FlipY) = (mask, Host.FlipX, Host.FlipY);
            (over.Order, over.Color, over.Object.Layer) =
                (Host.Order + Offset, new(Shade, Shade, Shade, alpha), Host.Object.Layer);
        }

        /// <summary>Lets a lamp light up its surroundings.</summary>
        void Cast(Slot slot, float intensity)
        {
            var light = slot.Light;
            Shine(light, intensity);
            if (!light.Enabled) return;
            light.Color = Hue.A > 0 ? Hue : slot.Lamp.Col;
            var at = slot.At * new Vector2(Host.FlipX ? -1 : 1, Host.FlipY ? -1 : 1);
            if (light.Object.LocalPosition != at) light.Object.LocalPosition = at;
        }
    }

    [Party] static readonly List<Lamps> hosts = [];

    /// <summary>Lights the lamps on a thing's sheets, and returns them; null if there are none.</summary>
    /// <param name="offset">Sorting orders by which the lamps are above the thing.</param>
    public static Lamps Attach(SpriteRenderer host, int offset, params string[] sheets)
    {
        Lamps lamps = null;
        for (int sheet = 0; host.Lives() && sheet < sheets?.Length; sheet++)
        {
            string name = sheets[sheet];
            if (!TABLE.TryGetValue(name, out var table) || Tex.Maybe(name) is not { } frames) continue;
            if (lamps == null) hosts.Add(lamps = new() { Host = host, Offset = offset, Names = name });
            else lamps.Names += "+" + name;
            for (int frame = 0; frame < frames.Length; frame++) lamps.Where[frames[frame]] = (sheet, frame);
            for (int i = 0; i < table.Length; i++)
                lamps.Slots.Add(NewSlot(host, sheet, table[i], frames[0], Masks(name, i, frames, table[i])));
        }
        return lamps;
    }

    static Slot NewSlot(SpriteRenderer host, int sheet, Lamp lamp, Sprite frame, Sprite[] masks)
    {
        var box = BoxIn(frame, lamp);
        var at = (new Vector2(box.X + box.W / 2f, box.Y + box.H / 2f) - frame.PivotPixels) / frame.PixelsPerUnit;
        var over = lamp.Pick == Pick.None ? null : host.Object.AddSprite("lamp_px", World.UnlitMaterial, shown: false);
        var light = lamp.Radius > 0 && lamp.Power > 0 ? NewLight(host.Object, at, lamp.Col, "lamp_light", falloff: 0.6f) : null;
        over?.SortingLayer = host.SortingLayer;
        light?.OuterRadius = lamp.Radius;
        return new(sheet, lamp, masks, over, light, at);
    }

    static void SyncLamps()
    {
        for (int i = hosts.Count - 1; i >= 0; i--)
            if (hosts[i].Host.Lives()) hosts[i].Sync();
            else hosts.RemoveAt(i);
    }

    /// <summary>How bright a pulsing lamp is, up to 1.</summary>
    public static float PulseK(Pulse pulse, float t, float seed)
    {
        return pulse switch
        {
            Pulse.Flicker => 0.82f + 0.18f * Maths.Sin(5.3f * t + seed) * Maths.Sin(2.1f * t + 1.7f * seed),
            Pulse.Blink => 0.3f + 0.7f * Math.Max(Wink(0.08f), Wink(0.32f)),
            Pulse.Breathe => 0.8f + 0.2f * Maths.Sin(1.3f * t + seed),
            _ => 1,
        };

        // A short flash at this second of every two.
        float Wink(float at)
        {
            float off = (Maths.Repeat(t + seed, 2) - at) / 0.05f;
            return Maths.Exp(-off * off);
        }
    }
}
