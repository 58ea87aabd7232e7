namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        /// <summary>
        /// Keys that open test stands. StandTest names the method that a key like "--boxtest" runs there. A key that ends with "="
        /// needs a value, and one with "?" may have one.
        /// </summary>
        static readonly Rule[] STANDS =
        [
            // The empty test ground, or the stand with a name that OpenStand knows.
            new("--polygon",     static (_, _) => IsSandbox = true),
            new("--polygon=",    static (w, v) => OpenStand(w, v)),
            // The rocket's stand, at the carousel, the workshop that makes its cabin.
            new("--carousel",    static (w, _) => { Open(w, Sandbox.Preset.Rocket); RocketStand.AtCarousel = true; }),
            // The stand for the tree, with a line about the tree in the log every second.
            new("--gtree",       static (w, _) => { Open(w, Sandbox.Preset.Garden); w.traceTree = true; }),
            // Puts each thing of the test ground's catalogue down once.
            new("--boxtest",     static (w, _) => w.boxTest = IsSandbox = true),
            // Gliders peck at the orb of a turret, the eye with which it shoots.
            new("--pecktest",    static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.peckTest = true; }),
            // A turret aims at creatures that press against it.
            new("--aimtest",     static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.aimTest = true; }),
            // A turret's orb is broken and then destroyed, for a show. --orbkilltest: creatures have to destroy the broken orb.
            new("--orbdie",      static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.orbDie = true; }),
            new("--orbkilltest", static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.orbKillTest = true; }),
            // Gunners fire rockets at frogs that leap.
            new("--rocketfrogs", static (w, _) => { Open(w, Sandbox.Preset.Polygon); w.rocketFrogs = Rocket.Trace = true; }),
            // Repairmen mend an orb that is broken, or also blown out of its turret.
            new("--orbfixtest",  static (w, _) => { Open(w, Sandbox.Preset.Yard); w.orbFixTest = true; }),
            new("--orbwreck",    static (w, _) => { Open(w, Sandbox.Preset.Yard); w.orbWreck = true; }),
            // Props stand in rows, by day and by night. The names are those of props or of biomes.
            new("--propshow?",   static (w, v) => ShowProps(w, v ?? "dendy,rs_conveyor,rs_hoist,rs_spools")),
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
            // The hero plays a short script by himself. On the firing range a squad fights, too.
            new("--demo",            static (w, _) => w.demo = true),
            // An empty titan, a war machine, behind the hero. --walkers: also a walker of every other kind in front of him.
            new("--titan",           static (w, _) => w.titanDemo = true),
            new("--walkers",         static (w, _) => w.titanDemo = w.walkersDemo = true),
            // The hero sits in a titan: as it is, a second before its death, in front of the boss, and there with oxygen in the air.
            new("--intitan",         static (w, _) => w.inTitanDemo = true),
            new("--titandie",        static (w, _) => w.inTitanDemo = w.titanDieDemo = true),
            new("--titanboss",       static (w, _) => w.inTitanDemo = w.titanBossDemo = true),
            new("--titanbossoxygen", static (w, _) => w.inTitanDemo = w.titanBossDemo = w.oxygenDemo = true),
            // The colossus, a huge walking machine: near the hero, or with him in it.
            new("--colossus",        static (w, _) => w.colossusDemo = true),
            new("--incolossus",      static (w, _) => w.inColossusDemo = true),
            // A pile of sand and scrap on either side of the hero. "fall": they collapse.
            new("--blockade",        static (w, _) => w.blockadeDemo = true),
            new("--blockade=fall",   static (w, _) => w.blockadeDemo = w.blockadeFall = true),
            // The tutorial, with a builder at the base for its piles.
            new("--blockade=walls",  static (w, _) => w.blockadeTutorial = true),
            // All caves have fallen. --cleared: the boss is dead, too.
            new("--nocaves",         static (w, _) => w.noCavesDemo = true),
            new("--cleared",         static (w, _) => w.clearedDemo = true),
            // Night falls after two seconds. A blood night brings more creatures.
            new("--night",           static (w, _) => w.NightDemo = true),
            new("--bloodnight",      static (w, _) => w.NightDemo = w.bloodNightDemo = true),
            // The clock stands still in the middle of a clear night.
            new("--stars",           static (w, _) => w.StarsDemo = Cheats.Peace = Weather.HoldClear = true),
            // The last cave on the right falls in front of the hero, and glowing pollen sifts down.
            new("--pollen",          static (w, _) => { w.pollenDemo = true; StartOnSolWithoutBloodNight(w, sol: 12); }),
            // The end of the map at which the boss lives.
            new("--bossleft",        static (_, _) => ForcedBossSide = -1),
            new("--bossright",       static (_, _) => ForcedBossSide = 1),
            // The boss dies in front of the hero.
            new("--bosskill",        static (_, _) => KillBosses()),
            // The shield of the boss with the eye lights up, as if it was shot at.
            new("--bossshield",      static (_, _) => RiftBoss.DemoShield = true),
            // The heavy drone, whose flame can be set by sliders.
            new("--flame",       static (w, _) => w.flameDemo = Cheats.Peace = true),
            // The rocket, its parts and its launch tower in a row.
            new("--starship",    static (w, _) => w.starshipDemo = Cheats.Peace = true),
            // In front of the house where pets live, with all of them at home.
            new("--lab",         static (w, _) => w.labDemo = true),
            // The yard in which the colossus, the largest machine, was built.
            new("--yard",        static (w, _) => w.yardDemo = true),
            // The great machines side by side, to judge their size.
            new("--scales",      static (w, _) => w.scalesDemo = true),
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
            // A pet of this kind follows the hero, or is stuck in a dune in front of him.
            new("--pet?",        static (w, v) => w.petDemo = v ?? "miner"),
            new("--pettrap?",    static (w, v) => w.petTrapDemo = v ?? "miner"),
            // The hero stands on a prop with this name, which bites him.
            new("--propbite?",   static (w, v) => LetPropBite(w, v ?? "tendril")),
            // Birds cross the sky over a healed world.
            new("--birds",       static (w, _) => w.oxygenDemo = SkyBirds.Demo = true),
            // Creatures and robots keep dying beside the hero.
            new("--booms",       static (w, _) => w.boomDemo = true),
            // The hero's walker is wrecked, and struck once more while it crawls.
            new("--nuke",        static (w, _) => w.wreckDemo = w.nukeDemo = true),
            // Seconds between two blows to the hero, 2 without a value.
            new("--hurtloop?",   static (w, v) => w.hurtLoop = Math.Max(Number(v, 2), 0.2f)),
            // Things under snow, which a wave of oxygen thaws.
            new("--thawtest",    static (w, _) => w.thawTest = true),
            // The hero runs at a leech, or at fleas, until they are squashed. Then the program ends.
            new("--squash",      static (w, _) => w.squashDemo = true),
            new("--squashflea",  static (w, _) => w.squashDemo = w.squashFleas = true),
            // The machines' lamps in every colour and size. "sos": they call for help.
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
