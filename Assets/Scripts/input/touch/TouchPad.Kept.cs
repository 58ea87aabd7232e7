using System.Runtime.InteropServices;

namespace Tarnwel;

// A phone always reads the shipped configuration, so what its player has set lies in "touch.json".
public static partial class TouchPad
{
    /// <summary>
    /// The settings that a phone keeps; <see cref="Now"/> shows which setting each field holds. All are floats:
    /// <see cref="Merge"/> reads them as an array. A new field also belongs into Now and <see cref="Put"/>.
    /// </summary>
    [Serializable]
    public record struct Kept
    {
        public float scheme, zone, test, glow, walk, run, chev, glowAlpha, settings, frame, cap, pauseZone, factoryZoom;
    }

    [Serializable]
    public sealed class KeptFile
    {
        /// <summary>
        /// phone: the values in use, chosen by the player or not. ship: the game's own values when the file was written.
        /// </summary>
        public Kept phone, ship;
    }

    /// <summary>kept: the settings when the file was last written. shipped: the game's own values in this run.</summary>
    [Lasting(Because.INPUT)] static Kept kept, shipped;

    /// <summary>The section into which the phone's settings were put; null until the file has been read.</summary>
    [Lasting(Because.INPUT)] static GameConfig.MobileCfg keptIn;

    static string KeptPath => Path.Combine(Folders.Persistent, "touch.json");

    static Kept Now => new()
    {
        scheme = Cfg.touchScheme, zone = Cfg.touchWalkZone, test = Cfg.touchZoneTest, glow = Cfg.touchGlowHeight,
        walk = Cfg.touchJoyWalk, run = Cfg.touchJoyRun, chev = Cfg.touchChevStep, glowAlpha = Cfg.touchGlowAlpha,
        settings = Cfg.settingsScale, frame = Cfg.renderHeight, cap = Cfg.frameCap,
        pauseZone = Cfg.touchPauseZone, factoryZoom = Cfg.touchFactoryZoom,
    };

    static void Put(in Kept k)
    {
        (Cfg.touchScheme, Cfg.touchWalkZone, Cfg.touchZoneTest, Cfg.touchGlowHeight) = (k.scheme, k.zone, k.test, k.glow);
        (Cfg.touchJoyWalk, Cfg.touchJoyRun, Cfg.touchChevStep, Cfg.touchGlowAlpha) = (k.walk, k.run, k.chev, k.glowAlpha);
        (Cfg.settingsScale, Cfg.renderHeight, Cfg.frameCap) = (k.settings, k.frame, k.cap);
        (Cfg.touchPauseZone, Cfg.touchFactoryZoom) = (k.pauseZone, k.factoryZoom);
    }

    /// <summary>
    /// Reads the file in the first frame. Writes it then, with the values as they are shipped now, and whenever a setting has
    /// changed.
    /// </summary>
    internal static void Remember()
    {
        bool first = keptIn == null;
        if (first) ReadKept();
        else if (keptIn != Cfg) Put(kept); // The configuration was loaded again, without the player's choices.
        keptIn = Cfg;
        if (!first && Now == kept) return;
        kept = Now;
        try { PlayerFiles.Write(KeptPath, Json.Write(new KeptFile { phone = kept, ship = shipped })); }
        catch (Exception e) { Log.Error("TouchPad: " + e.Message); }
    }

    static void ReadKept()
    {
        shipped = Now;
        try
        {
            string text = File.Exists(KeptPath) ? File.ReadAllText(KeptPath) : "";
            var file = Json.Read<KeptFile>(text);
            // An old file doesn't tell what was shipped then, and is ignored.
            if (text.Contains("\"ship\"")) Put(Merge(file.phone, file.ship, shipped));
        }
        catch (Exception e)
        {
            Log.Error("TouchPad: " + e.Message);
            PlayerFiles.KeepAtNextWrite(KeptPath);
        }
    }

    /// <summary>Returns the phone's values, except for settings whose shipped value has changed: they take the new one.</summary>
    static Kept Merge(Kept phone, Kept shipWas, Kept shipNow)
    {
        Span<float> values = Row(ref phone), was = Row(ref shipWas), now = Row(ref shipNow);
        for (int i = 0; i < values.Length; i++)
            if (!Maths.Near(was[i], now[i]) || !float.IsFinite(values[i])) values[i] = now[i];
        return phone;
    }

    static Span<float> Row(ref Kept k) => MemoryMarshal.Cast<Kept, float>(new Span<Kept>(ref k));
}
