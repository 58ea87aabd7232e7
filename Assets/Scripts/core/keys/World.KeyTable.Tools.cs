namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        // A value must follow a key that ends with "=" here, and may follow one that ends with "?".
        static readonly Rule[] TOOLS =
        [
            new("--shop",        static (w, _) => w.openShop = true),
            new("--settings?",   static (w, _) => w.openMenu = true),
            new("--forge",       static (w, _) => w.openForge = true),
            new("--skyforge",    static (w, _) => w.openSkyForge = Weather.HoldClear = Fog.Off = true),
            new("--gait",        static (w, _) => w.openGait = true),
            new("--inspect",     static (w, _) => w.openInspect = true),
            new("--liftoff",     static (w, _) => w.liftoffDemo = true),
            new("--touchdown",   static (w, _) => w.touchdownDemo = true),
            new("--coast",       static (w, _) => w.coastDemo = true),
            new("--platform",    static (w, _) => w.platformDemo = true),
            new("--holo",        static (w, _) => w.platformDemo = PlatformVisit.HoloDemo = true),
            new("--stationfly",  static (w, _) => w.platformDemo = PlatformVisit.HoloDemo = PlatformVisit.FlyDemo = true),
            new("--board",       static (w, _) => w.boardDemo = true),
            new("--respawn",     static (w, _) => w.respawnDemo = true),
            new("--intro",       static (w, _) => w.introForced = true),
            new("--biomereload", static (w, _) => w.biomeReload = true),
            new("--ribbons=",    static (w, v) => w.RibbonsLeft = Math.Clamp(Whole(v, w.RibbonsLeft), 0, 4)),
            new("--rockethome",  static (w, _) => (w.RibbonsLeft, w.RocketApproved, w.RocketAt) = (0, true, "")),
            new("--straits?",    static (_, v) => Water.TestPlan = v ?? ""),
            new("--cleanpx",     static (_, _) => Cheats.CleanPixel = true),
            new("--noses",       static (_, _) => NoseView = true),
            new("--xray",        static (w, _) => w.xray = true),
            new("--perf",        static (w, _) => w.PerfLog.StartPerf()),
            new("--rawdt",       static (_, _) => FramePace.Raw = true),
            new("--parttrace",   static (_, _) => PartTrace = true),
            new("--orbtrace",    static (_, _) => OrbTrace = true),
            new("--camtrace",    static (_, _) => CamTrace = true),
            new("--lightprobe",  static (_, _) => LightCore.Probe = true),
            new("--check",       static (_, _) => CheckMark.Show()),
        ];

        /// <summary>Keys that make the run do one job and then end.</summary>
        static readonly Rule[] JOBS =
        [
            new("--bake",       static (_, _) => App.Quit(Bake() ? 0 : 1)),
            new("--fitcheck",   static (_, _) => { UnitFit.Check(); App.Quit(); }),
            new("--dump-scars", static (_, _) => { Wall.DumpScars(Path.GetFullPath(Path.Combine(Folders.Data, ".."))); App.Quit(); }),
        ];

        /// <summary>
        /// Writes numbers, fitted parts and skies into the source, where the next build has them from the start.
        /// </summary>
        static bool Bake()
        {
            bool numbers = GameConfig.BakeToSource(out string report);
            Log.Info("bake: числа — " + report);
            bool fits = UnitFit.BakeToSource(out int written, out string trouble);
            string counts = $"стыков записано {written}, взято из файла {UnitFit.Taken}, снято отставших {UnitFit.Dropped}";
            Log.Info("bake: " + (fits ? counts : "не записать — " + trouble));
            bool sky = SkyGradients.BakeToSource(out trouble);
            Log.Info(sky ? "bake: небо записано" : "bake: небо не записать — " + trouble);
            return numbers && fits && sky;
        }
    }
}
