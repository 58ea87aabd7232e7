namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        // A value must follow a key that ends with "=" here, and may follow one that ends with "?".
        static readonly Rule[] TOOLS =
        [
            // The developers' settings. A value names the page.
            new("--settings?",   static (w, _) => w.openMenu = true),
            // The editor of how units' parts fit together.
            new("--forge",       static (w, _) => w.openForge = true),
            // The editor of the sky's colours, under a clear sky without fog.
            new("--skyforge",    static (w, _) => OpenSkyForge(w)),
            // The stand that shows how well feet keep step with the ground.
            new("--gait",        static (w, _) => w.openGait = true),
            // The window that tells what everything in the world is doing.
            new("--inspect",     static (w, _) => w.openInspect = true),
            // Zooms so that all pixels of the world are equally large on the screen.
            new("--cleanpx",     static (_, _) => Cheats.CleanPixel = true),
            // Marks each creature's nose, with which it hits, and frames the bodies of the hero and the robots.
            new("--noses",       static (_, _) => NoseView = true),
            // The ground is transparent.
            new("--xray",        static (w, _) => w.xray = true),
            // Logs how long frames take.
            new("--perf",        static (w, _) => w.PerfLog.StartPerf()),
            // Steps of the world follow real time, and aren't evened out to the screen's frames.
            new("--rawdt",       static (_, _) => FramePace.Raw = true),
            // Log what becomes of the parts for turrets, of the orbs on them, of the camera, and of the light.
            new("--parttrace",   static (_, _) => PartTrace = true),
            new("--orbtrace",    static (_, _) => OrbTrace = true),
            new("--camtrace",    static (_, _) => CamTrace = true),
            new("--lightprobe",  static (_, _) => LightCore.Probe = true),
            // A red dot blinks in the screen's corner, to mark this run.
            new("--check",       static (_, _) => CheckMark.Show()),
        ];

        static void OpenSkyForge(World w)
        {
            w.openSkyForge = true;
            // The other machine of a network game has no such editor, but must have the same weather.
            if (!Lockstep.Pair) Weather.HoldClear = Fog.Off = true;
        }

        /// <summary>Keys that show space and the ways there, and one for straits.</summary>
        static readonly Rule[] FLIGHTS =
        [
            // The rocket takes off.
            new("--liftoff",     static (w, _) => w.liftoffDemo = true),
            // The rocket comes down from space.
            new("--touchdown",   static (w, _) => w.touchdownDemo = true),
            // The rocket is in orbit, about to reach the ribbons of pollen.
            new("--coast",       static (w, _) => w.coastDemo = true),
            // The rocket has landed on the orbital platform.
            new("--platform",    static (w, _) => w.platformDemo = true),
            // On the platform, at the hologram that chooses a biome. --stationfly: a biome is chosen, and the platform flies there.
            new("--holo",        static (w, _) => w.platformDemo = PlatformVisit.HoloDemo = true),
            new("--stationfly",  static (w, _) => w.platformDemo = PlatformVisit.HoloDemo = PlatformVisit.FlyDemo = true),
            // In front of the finished rocket, which can be boarded.
            new("--board",       static (w, _) => w.boardDemo = true),
            // The hero has died, and wakes in a spare body.
            new("--respawn",     static (w, _) => w.respawnDemo = true),
            // The party begins with the drop from space.
            new("--intro",       static (w, _) => w.introForced = true),
            // The game is saved and loaded even when the party flies back to the same biome.
            new("--biomereload", static (w, _) => w.biomeReload = true),
            // Ribbons of pollen that are left in orbit.
            new("--ribbons=",    static (w, v) => w.RibbonsLeft = w.ribbonsKey = Math.Clamp(Whole(v, w.RibbonsLeft), 0, PollenRibbons.COUNT)),
            // A rocket that may fly again and again is in orbit, and lands once the hero is near its tower.
            new("--rockethome",  static (w, _) => w.SendRocketUp()),
            // Straits as "distance:width,…" in pixels, each on both sides of the base. Without a value, two on either side.
            new("--straits?",    static (_, v) => Water.TestPlan = v ?? ""),
        ];

        /// <summary>Keys that make the run do one job and then end.</summary>
        static readonly Rule[] JOBS =
        [
            // Writes the settings' numbers, how units' parts fit together, and the sky's colours into the source.
            new("--bake",       static (_, _) => App.Quit(Bake() ? 0 : 1)),
            // Logs how units' parts fit together.
            new("--fitcheck",   static (_, _) => { UnitFit.Check(); App.Quit(); }),
            // Writes pictures of damaged walls into files.
            new("--dump-scars", static (_, _) => { Wall.DumpScars(Path.GetFullPath(Path.Combine(Folders.Data, ".."))); App.Quit(); }),
        ];

        /// <summary>
        /// Writes what developers have changed in the tools into the source, where the next build has it from the start. Returns
        /// whether all of it could be written.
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
