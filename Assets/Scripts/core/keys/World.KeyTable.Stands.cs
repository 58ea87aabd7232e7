namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        /// <summary>Keys that open test stands. StandTest names the method that a key like "--boxtest" runs there.</summary>
        static readonly Rule[] STANDS =
        [
            new("--polygon",     static (_, _) => IsSandbox = true),
            new("--polygon=",    static (w, v) => OpenStand(w, v)),
            new("--carousel",    static (w, _) => { Open(w, Sandbox.Preset.Rocket); RocketStand.AtCarousel = true; }),
            new("--gtree",       static (w, _) => { Open(w, Sandbox.Preset.Garden); w.traceTree = true; }),
            new("--boxtest",     static (w, _) => w.boxTest = IsSandbox = true),
            new("--pecktest",    static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.peckTest = true; }),
            new("--aimtest",     static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.aimTest = true; }),
            new("--orbdie",      static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.orbDie = true; }),
            new("--orbkilltest", static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.orbKillTest = true; }),
            new("--rocketfrogs", static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.rocketFrogs = Rocket.Trace = true; }),
            new("--orbfixtest",  static (w, _) => { Open(w, Sandbox.Preset.Yard); w.orbFixTest = true; }),
            new("--orbwreck",    static (w, _) => { Open(w, Sandbox.Preset.Yard); w.orbWreck = true; }),
            new("--flame",       static (w, _) => w.flameDemo = Cheats.Peace = true),
            new("--starship",    static (w, _) => w.starshipDemo = Cheats.Peace = true),
            new("--lab",         static (w, _) => w.labDemo = true),
            new("--yard",        static (w, _) => w.yardDemo = true),
            new("--scales",      static (w, _) => w.scalesDemo = true),
        ];

        static void OpenStand(World w, string name)
        {
            if (RaidRange.Named(name)) RaidRange.On = true;
            else if (BackdropForge.Named(name)) BackdropForge.On = true;
            else Open(w, PresetByName(name));
        }

        /// <summary>Keys that show machines, bosses and nights.</summary>
        static readonly Rule[] SCENES =
        [
            new("--titan",           static (w, _) => w.titanDemo = true),
            new("--walkers",         static (w, _) => w.titanDemo = w.walkersDemo = true),
            new("--intitan",         static (w, _) => w.inTitanDemo = true),
            new("--titandie",        static (w, _) => w.inTitanDemo = w.titanDieDemo = true),
            new("--titanboss",       static (w, _) => w.inTitanDemo = w.titanBossDemo = true),
            new("--titanbossoxygen", static (w, _) => w.inTitanDemo = w.titanBossDemo = w.oxygenDemo = true),
            new("--colossus",        static (w, _) => w.colossusDemo = true),
            new("--incolossus",      static (w, _) => w.inColossusDemo = true),
            new("--blockade",        static (w, _) => w.blockadeDemo = true),
            new("--blockade=fall",   static (w, _) => w.blockadeDemo = w.blockadeFall = true),
            new("--blockade=walls",  static (w, _) => w.blockadeWalls = true),
            new("--nocaves",         static (w, _) => w.noCavesDemo = true),
            new("--cleared",         static (w, _) => w.clearedDemo = true),
            new("--night",           static (w, _) => w.NightDemo = true),
            new("--bloodnight",      static (w, _) => w.NightDemo = w.bloodNightDemo = true),
            new("--stars",           static (w, _) => w.StarsDemo = Cheats.Peace = Weather.HoldClear = true),
            new("--pollen",          static (w, _) => { w.pollenDemo = true; CalmFrom(w, sol: 12); }),
            new("--bossleft",        static (_, _) => ForcedBossSide = -1),
            new("--bossright",       static (_, _) => ForcedBossSide = 1),
            new("--bosskill",        static (_, _) => KillBosses()),
            new("--bossshield",      static (_, _) => RiftBoss.DemoShield = true),
        ];

        /// <summary>
        /// Kills whichever boss lives here, for a show: the eye after two seconds; the salt den loses its claws then, and dies
        /// once its ooze is out.
        /// </summary>
        static void KillBosses()
        {
            RiftBoss.DemoKillAt = SaltRock.DemoRiseIn = 2;
            SaltRock.DemoKill = true;
        }

        /// <summary>Keys that show small things.</summary>
        static readonly Rule[] TESTS =
        [
            new("--pet?",        static (w, v) => w.petDemo = v ?? "miner"),
            new("--pettrap?",    static (w, v) => w.petTrapDemo = v ?? "miner"),
            new("--propbite?",   static (w, v) => LetPropBite(w, v ?? "tendril")),
            new("--propshow?",   static (w, v) => ShowProps(w, v ?? "dendy,rs_conveyor,rs_hoist,rs_spools")),
            new("--birds",       static (w, _) => w.oxygenDemo = SkyBirds.Demo = true),
            new("--booms",       static (w, _) => w.boomDemo = true),
            new("--nuke",        static (w, _) => w.wreckDemo = w.nukeDemo = true),
            new("--hurtloop?",   static (w, v) => w.hurtLoop = Math.Max(Number(v, 2), 0.2f)),
            new("--thawtest",    static (w, _) => w.thawTest = true),
            new("--squash",      static (w, _) => w.squashDemo = true),
            new("--squashflea",  static (w, _) => w.squashDemo = w.squashFleas = true),
            new("--blink",       static (w, _) => w.blinkDemo = true),
            new("--blink=sos",   static (w, _) => w.blinkDemo = w.blinkSos = true),
        ];

        static void ShowProps(World w, string names)
        {
            w.propShow = names;
            Open(w, Sandbox.Preset.Empty);
        }

        static void LetPropBite(World w, string name)
        {
            w.propBite = name;
            w.Day = Math.Max(w.Day, Maths.RoundInt(GameConfig.I.enemies.propBiteFrom));
        }
    }
}
