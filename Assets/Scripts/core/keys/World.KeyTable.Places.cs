namespace Tarnwel;

public sealed partial class World
{
    static partial class KeyTable
    {
        const int ANY_DEN = -1;

        /// <summary>Keys that choose where the hero begins and what he finds there.</summary>
        static readonly Rule[] PLACES =
        [
            new("--at=",               static (w, v) => BeginAt(w, v)),
            new("--fauna=",            static (w, v) => w.faunaOnly = v),
            new("--den?",              static (w, v) => w.denDemo = int.TryParse(v, out int n) ? Math.Clamp(n, 1, 3) : ANY_DEN),
            new("--forestherd",        static (w, _) => w.woodsDemo = true),
            new("--dunesherd",         static (w, _) => w.dunesDemo = true),
            new("--ore",               static (w, _) => w.oreDemo = true),
            new("--node",              static (w, _) => w.nodeDemo = true),
            new("--starter",           static (w, _) => w.starterDemo = true),
            new("--wreck",             static (w, _) => w.wreckDemo = true),
            new("--ironpile",          static (w, _) => w.ironPileDemo = Cheats.Peace = true),
            new("--windpile",          static (w, _) => w.windPileDemo = Cheats.Peace = true),
            new("--glassworks",        static (w, _) => w.glassDemo = Cheats.Peace = true),
            new("--glassworks=nearly", static (w, _) => w.glassDemo = w.glassNearly = Cheats.Peace = true),
            new("--glassworks=solve",  static (w, _) => w.glassDemo = w.glassSolve = Cheats.Peace = true),
            new("--glassworks=secret", static (w, _) => w.glassDemo = w.glassSecret = Cheats.Peace = true),
            new("--oracle",            static (w, _) => w.oracleDemo = Cheats.Peace = true),
            new("--oracle=awake",      static (w, _) => w.oracleDemo = w.oracleAwake = Cheats.Peace = true),
            new("--oracle=ready",      static (w, _) => w.oracleDemo = w.oracleReady = Cheats.Peace = true),
            new("--saltrock",          static (w, _) => w.saltDemo = Cheats.Peace = true),
            new("--saltrock=left",     static (w, _) => w.saltDemo = w.saltLeft = Cheats.Peace = true),
            new("--saltrise?",         static (_, v) => SaltRock.DemoRiseIn = Math.Max(Number(v, 3), 0.1f)),
            new("--saltsalvo",         static (_, _) => SaltOozeOut.DemoSalvo = true),
            new("--warlord?",          static (w, v) => ShowWarlord(w, v ?? "")),
            new("--cocoon",            static (w, _) => w.cocoonDemo = true),
            new("--satellite",         static (w, _) => w.satDemo = true),
            new("--satnear",           static (w, _) => w.satNear = true),
            new("--crawlers",          static (w, _) => w.crawlersDemo = true),
            new("--outpost?",          static (w, v) => w.outpostDemo = v ?? ""),
            new("--acidfruit",         static (w, _) => w.acidFruitDemo = AcidShow.SHOW),
            new("--acidfruittest",     static (w, _) => w.acidFruitDemo = AcidShow.TEST),
        ];

        static void BeginAt(World w, string place)
        {
            switch (place)
            {
                case "forest":    w.atForest = true; break;
                case "board":     w.atBoard = true; break;
                case "institute": w.atInstitute = true; break;
                case "cave":      w.atCave = true; break;
                case "edge":      w.atEdge = true; break;
                case "yard":      w.atYard = true; break;
                case "shaft":     w.atShaft = true; break;
                case "shaftcode": w.atShaft = w.shaftCode = true; break;
                case "shaftready": w.atShaft = w.shaftCode = w.shaftReady = true; break;
                default: w.atX = Number(place, w.atX); break;
            }
        }

        /// <param name="how">A scene of <see cref="WarlordShow"/>, and "left" behind it for that side.</param>
        static void ShowWarlord(World w, string how)
        {
            w.warlordDemo = how;
            w.secondBeside = how.StartsWith("salt");
            if (how.StartsWith("siege")) CalmFrom(w, sol: 12);
            if (how.StartsWith("bossoxygen") || how.StartsWith("salute")) w.oxygenDemo = true;
            if (how.StartsWith("boss") || how.StartsWith("salute") || how.StartsWith("salt"))
                ForcedBossSide = how.EndsWith("left") ? -1 : 1;
        }

        /// <summary>Keys that build up the base and its tree as far as a scene needs.</summary>
        static readonly Rule[] BASE =
        [
            new("--workshop",      static (w, _) => w.workshopDemo = WorkshopShow.PLAIN),
            new("--workshopready", static (w, _) => w.workshopDemo = WorkshopShow.READY),
            new("--workshophand",  static (w, _) => w.workshopDemo = WorkshopShow.HAND),
            new("--workshopdome",  static (w, _) => w.workshopDemo = WorkshopShow.DOME),
            new("--workshopcell=", static (w, v) => (w.workshopDemo, w.workshopCell) = (WorkshopShow.CELL, Whole(v))),
            new("--stuck",         static (w, _) => w.stuckDemo = w.oreDemo = true),
            new("--drone",         static (w, _) => w.droneDemo = w.oreDemo = Cheats.Peace = true),
            new("--turret",        static (w, _) => w.turretDemo = Cheats.Peace = true),
            new("--reactor",       static (w, _) => w.reactorDemo = Cheats.Peace = true),
            new("--bank",          static (w, _) => w.bankDemo = Cheats.Peace = true),
            new("--caravan",       static (w, _) => w.caravanDemo = Cheats.Peace = true),
            new("--caravan=trip",  static (w, _) => w.caravanDemo = w.caravanTrip = Cheats.Peace = true),
            new("--solarfull",     static (w, _) => w.solarFullDemo = true),
            new("--walls",         static (w, _) => { w.wallsDemo = w.NightDemo = true; From(w, sol: 4); }),
            new("--ruins",         static (w, _) => w.ruinsDemo = true),
            new("--crew",          static (w, _) => w.crewDemo = true),
            new("--beam",          static (w, _) => w.beamDemo = true),
            new("--smash",         static (w, _) => w.smashDemo = w.treeDemo = w.crewDemo = Cheats.FreeBuilds = true),
            new("--tree",          static (w, _) => w.treeDemo = w.crewDemo = Cheats.FreeBuilds = true),
            new("--lost",          static (w, _) => w.treeDemo = w.lostDemo = w.NightDemo = true),
            new("--dome?",         static (w, v) => ShowDome(w, v)),
            new("--domefight",     static (w, _) => ShowDomeFight(w)),
            new("--weed",          static (w, _) => w.domeDemo = w.weedDemo = true),
            new("--moss",          static (_, _) => Plinth.MossDemo = true),
            new("--parch",         static (w, _) => w.parchDemo = true),
            new("--hintspade",     static (w, _) => w.treeDemo = w.hintSpadeDemo = true),
            new("--treedebug",     static (_, _) => TreeCore.DebugForced = true),
            new("--trace",         static (w, _) => w.traceTree = true),
            new("--oxygen",        static (w, _) => w.oxygenDemo = true),
            new("--gather",        static (w, _) => Gather(w)),
            new("--final",         static (w, _) => w.treeDemo = w.crewDemo = w.traceTree = w.finalDemo = Cheats.FreeBuilds = true),
            new("--oxypay",        static (w, _) => w.treeDemo = w.traceTree = w.finalDemo = w.payDemo = true),
            new("--steal?",        static (w, v) => w.stealLevel = Math.Clamp(Whole(v, 5), 0, 5)),
            new("--stealside?",    static (w, v) => w.TryStealSide(v ?? "")),
            new("--haul",          static (w, _) => w.haulDemo = true),
            new("--tutorial",      static (_, _) => Tutorial = true),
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
