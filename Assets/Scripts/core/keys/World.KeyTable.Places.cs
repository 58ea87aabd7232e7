namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        /// <summary>Value of denDemo that leaves the den's look to chance.</summary>
        const int ANY_DEN = -1;

        /// <summary>Keys that choose where the hero begins and what he finds there.</summary>
        static readonly Rule[] PLACES =
        [
            // The factory's shop, where robots are ordered.
            new("--shop",             static (w, _) => w.openShop = true),
            // At a landmark or at an x; see BeginAt.
            new("--at=",               static (w, v) => BeginAt(w, v)),
            // Only this kind of animal comes to its haunt. "mix": all kinds come, even if the player knows few of them yet.
            new("--fauna=",            static (w, v) => w.faunaOnly = v),
            // In front of a herd's den, a minute before dusk. A value from 1 to 3 chooses the den's look.
            new("--den?",              static (w, v) => w.denDemo = int.TryParse(v, out int n) ? Math.Clamp(n, 1, 3) : ANY_DEN),
            // In front of the den in the forest, or of the grotto in the dunes. Its animal comes out at once.
            new("--forestherd",        static (w, _) => w.woodsDemo = true),
            new("--dunesherd",         static (w, _) => w.dunesDemo = true),
            // Beside the belt that takes iron ore into the robot factory.
            new("--ore",               static (w, _) => w.oreDemo = true),
            // Beside a deposit of iron ore.
            new("--node",              static (w, _) => w.nodeDemo = true),
            // Beside the first crystal that gives energy. The hero has none.
            new("--starter",           static (w, _) => w.starterDemo = true),
            // The hero's walker is wrecked, near the base.
            new("--wreck",             static (w, _) => w.wreckDemo = true),
            // Beside a heap of iron at which a miner works.
            new("--ironpile",          static (w, _) => w.ironPileDemo = Cheats.Peace = true),
            // In front of two such heaps: one that grows again, and one that the wind blew together.
            new("--windpile",          static (w, _) => w.windPileDemo = Cheats.Peace = true),
            // At the desert's mirror puzzle: as it is, with one turn of a mirror missing, and with that turn coming by itself.
            // "secret": in the room that the solved puzzle opens.
            new("--glassworks",        static (w, _) => w.glassDemo = Cheats.Peace = true),
            new("--glassworks=nearly", static (w, _) => w.glassDemo = w.glassNearly = Cheats.Peace = true),
            new("--glassworks=solve",  static (w, _) => w.glassDemo = w.glassSolve = Cheats.Peace = true),
            new("--glassworks=secret", static (w, _) => w.glassDemo = w.glassSecret = Cheats.Peace = true),
            // At the idol in the dunes that gives a better backpack: buried, risen, and with the backpack ready.
            new("--oracle",            static (w, _) => w.oracleDemo = Cheats.Peace = true),
            new("--oracle=awake",      static (w, _) => w.oracleDemo = w.oracleAwake = Cheats.Peace = true),
            new("--oracle=ready",      static (w, _) => w.oracleDemo = w.oracleReady = Cheats.Peace = true),
            // In front of the salt den, where the desert's boss lives, at the right or the left end of the map.
            new("--saltrock",          static (w, _) => w.saltDemo = Cheats.Peace = true),
            new("--saltrock=left",     static (w, _) => w.saltDemo = w.saltLeft = Cheats.Peace = true),
            // Seconds until the den's claws are dead, 3 without a value. Then the ground quakes, and the ooze, the boss, comes out.
            new("--saltrise?",         static (_, v) => SaltRock.DemoRiseIn = Math.Max(Number(v, 3), 0.1f)),
            // Rockets hit the ooze again and again, although nobody fires them.
            new("--saltsalvo",         static (_, _) => SaltOozeOut.DemoSalvo = true),
            // The warlord, an allied war machine, in a scene of WarlordShow.
            new("--warlord?",          static (w, v) => ShowWarlord(w, v ?? "")),
            // Beside a pod of energy.
            new("--cocoon",            static (w, _) => w.cocoonDemo = true),
            // Satellites with some energy left in them keep falling.
            new("--satellite",         static (w, _) => w.satDemo = true),
            // Such a satellite lies beside the hero.
            new("--satnear",           static (w, _) => w.satNear = true),
            // Gunners are struck down beside the hero and crawl home.
            new("--crawlers",          static (w, _) => w.crawlersDemo = true),
            // At an outpost, a camp around a portal. "build": drones are building it. "left", "buildleft": on the left side.
            new("--outpost?",          static (w, v) => w.outpostDemo = v ?? ""),
            // In front of three acid plants. The test has the hero walk and run over them, and ends the program.
            new("--acidfruit",         static (w, _) => w.acidFruitDemo = AcidShow.SHOW),
            new("--acidfruittest",     static (w, _) => w.acidFruitDemo = AcidShow.TEST),
        ];

        static void BeginAt(World w, string place)
        {
            switch (place)
            {
                case "forest":     w.atForest = true; break;
                case "board":      w.atBoard = true; break; // The board near the base that counts the sols.
                case "institute":  w.atInstitute = true; break; // The ruin that tells the code of the titan's shaft.
                case "cave":       w.atCave = true; break; // The nearest one.
                case "edge":       w.atEdge = true; break; // Just before the right end of the map.
                case "yard":       w.atYard = true; break; // The colossus's yard, at the left end of some maps.
                case "shaft":      w.atShaft = true; break; // The shaft in which the titan is put together.
                case "shaftcode":  w.atShaft = w.shaftCode = true; break; // The players know the shaft's code.
                case "shaftready": w.atShaft = w.shaftCode = w.shaftReady = true; break; // The titan is ready to be raised.
                default: w.atX = Number(place, w.atX); break;
            }
        }

        /// <param name="how">A scene of <see cref="WarlordShow"/>, and "left" behind it for that side.</param>
        static void ShowWarlord(World w, string how)
        {
            w.warlordDemo = how;
            w.secondBeside = how.StartsWith("salt");
            if (how.StartsWith("siege")) StartOnSolWithoutBloodNight(w, sol: 12);
            if (how.StartsWith("bossoxygen") || how.StartsWith("salute")) w.oxygenDemo = true;
            if (how.StartsWith("boss") || how.StartsWith("salute") || how.StartsWith("salt"))
                ForcedBossSide = how.EndsWith("left") ? -1 : 1;
        }

        /// <summary>Keys that build up the base and its tree as far as a scene needs.</summary>
        static readonly Rule[] BASE =
        [
            // At the workshop that prints a better backpack; see WorkshopShow. --workshopcell: the part that it prints, 1 to 3.
            new("--workshop",      static (w, _) => w.workshopDemo = WorkshopShow.PLAIN),
            new("--workshopready", static (w, _) => w.workshopDemo = WorkshopShow.READY),
            new("--workshophand",  static (w, _) => w.workshopDemo = WorkshopShow.HAND),
            new("--workshopdome",  static (w, _) => w.workshopDemo = WorkshopShow.DOME),
            new("--workshopcell=", static (w, v) => (w.workshopDemo, w.workshopCell) = (WorkshopShow.CELL, Whole(v))),
            // The base has no iron, and no broken miner who could be repaired to dig for it.
            new("--stuck",         static (w, _) => w.stuckDemo = w.oreDemo = true),
            // Ore keeps falling for the drone that takes it to the belt.
            new("--drone",         static (w, _) => w.droneDemo = w.oreDemo = Cheats.Peace = true),
            // Turrets are paid and ordered, and come into being while one watches.
            new("--turret",        static (w, _) => w.turretDemo = Cheats.Peace = true),
            // Beside the power bank, full and shortly before the night in which its energy grows.
            new("--reactor",       static (w, _) => w.reactorDemo = Cheats.Peace = true),
            // Beside the power bank, which lacks one gram.
            new("--bank",          static (w, _) => w.bankDemo = Cheats.Peace = true),
            // At the camp of the caravan, the desert's power bank. "trip": the camels set off.
            new("--caravan",       static (w, _) => w.caravanDemo = Cheats.Peace = true),
            new("--caravan=trip",  static (w, _) => w.caravanDemo = w.caravanTrip = Cheats.Peace = true),
            // Beside the base's solar battery, which is full.
            new("--solarfull",     static (w, _) => w.solarFullDemo = true),
            // Walls of all tiers, the highest outside: just before a raid, or in ruins.
            new("--walls",         static (w, _) => { w.wallsDemo = w.NightDemo = true; StartOnSol(w, sol: 4); }),
            new("--ruins",         static (w, _) => w.ruinsDemo = true),
            // Workers and gardeners around the hero.
            new("--crew",          static (w, _) => w.crewDemo = true),
            // Two builders with lit beams beside the hero.
            new("--beam",          static (w, _) => w.beamDemo = true),
            // The tree's dome breaks again and again, each time some seconds after it was built.
            new("--smash",         static (w, _) => w.smashDemo = w.treeDemo = w.crewDemo = Cheats.FreeBuilds = true),
            // Beside the tree, with robots to care for it.
            new("--tree",          static (w, _) => w.treeDemo = w.crewDemo = Cheats.FreeBuilds = true),
            // A thief has torn out the tree and dropped it a few steps from its plinth.
            new("--lost",          static (w, _) => w.treeDemo = w.lostDemo = w.NightDemo = true),
            // The tree under its dome. The value is the tree's level, 0 to 4; without one it is 4.
            new("--dome?",         static (w, v) => ShowDome(w, v)),
            // A night raid comes up to the dome, which turrets and gunners defend.
            new("--domefight",     static (w, _) => ShowDomeFight(w)),
            // A weed beside the tree, with gardeners.
            new("--weed",          static (w, _) => w.domeDemo = w.weedDemo = true),
            // Moss and lawn grow within half a minute on the plinth, the machine under the tree, if that is repaired.
            new("--moss",          static (_, _) => Plinth.MossDemo = true),
            // The tree is half withered, if its level is above 0, as with --dome.
            new("--parch",         static (w, _) => w.parchDemo = true),
            // The plinth is repaired, and waits for somebody to plant the tree.
            new("--hintspade",     static (w, _) => w.treeDemo = w.hintSpadeDemo = true),
            // Shows figures about the tree on the screen, or logs them every second.
            new("--treedebug",     static (_, _) => TreeCore.DebugForced = true),
            new("--trace",         static (w, _) => w.traceTree = true),
            // The air can be breathed, and the sky is blue, from the start.
            new("--oxygen",        static (w, _) => w.oxygenDemo = true),
            // Robots from all over the map are called to the tree, which is about to set its oxygen free.
            new("--gather",        static (w, _) => Gather(w)),
            // The day on which the grown tree sets its oxygen free. With --oxypay, two grams of the price are still to be paid.
            new("--final",         static (w, _) => w.treeDemo = w.crewDemo = w.traceTree = w.finalDemo = Cheats.FreeBuilds = true),
            new("--oxypay",        static (w, _) => w.treeDemo = w.traceTree = w.finalDemo = w.payDemo = true),
            // A thief comes for the tree. The values are the tree's level, 0 to 5 (5 without one), and side of the map, "left" or "right".
            new("--steal?",        static (w, v) => w.stealLevel = Math.Clamp(Whole(v, 5), 0, 5)),
            new("--stealside?",    static (w, v) => w.TryStealSide(v ?? "")),
            // The parts of a broken titan, a war machine, lie beside the shaft into which builders drag them.
            new("--haul",          static (w, _) => w.haulDemo = true),
            // Begins with the tutorial.
            new("--tutorial",      static (_, _) => Tutorial = true),
            // People stand on the balconies, as they otherwise do once a biome is safe.
            new("--survivors",     static (_, _) => Survivors.Force = true),
        ];

        static void ShowDome(World w, string level)
        {
            w.treeDemo = w.domeDemo = true;
            w.domeDemoLevel = Math.Clamp(Whole(level, w.domeDemoLevel), 0, 4);
        }

        static void ShowDomeFight(World w)
        {
            ShowDome(w, "2");
            w.domeFightDemo = w.NightDemo = true;
        }

        static void Gather(World w)
        {
            w.treeDemo = w.traceTree = w.finalDemo = w.wallsDemo = w.gatherDemo = Cheats.FreeBuilds = true;
            w.finalWait = 10;
        }
    }
}
