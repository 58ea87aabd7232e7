/*
 * Decides which goals a run has reached, and supplies the list of goals and the robot roster it
 * starts from. LoadGoals takes both from a file or from BuiltIn. CheckGoals then passes each open
 * goal to Check, which looks up the goal's kind in TESTS and asks that function about the world.
 * The results are written into the goals in R, where RequiredDone reads them. A new kind of goal
 * works only once it has an entry in TESTS.
 */
namespace Tarnwel;

// The goals that a run should reach.
public sealed partial class BotChronicle
{
    /// <summary>
    /// For each kind of goal, a function that tells whether it is reached; n is the goal's value as a whole number.
    /// </summary>
    static readonly Dictionary<string, Func<World, int, bool>> TESTS = new()
    {
        ["survive"]      = (w, n) => w.Day >= n && !w.GameOver,
        ["turrets"]      = (w, n) => Count(w.Turrets, t => t.Armed) >= n,
        ["turret_left"]  = (w, n) => Count(w.Turrets, t => t.Armed && t.X < w.HqX) > 0,
        ["turret_right"] = (w, n) => Count(w.Turrets, t => t.Armed && t.X > w.HqX) > 0,
        ["walls"]        = (w, n) => SolidWalls(w) >= n,
        ["wall_level"]   = (w, n) => HasWallOf(w, n),
        ["soldiers"]     = (w, n) => Count(w, Robot.Role.Gunner) >= n,
        ["robots"]       = (w, n) => Count(w.Robots) >= n,
        ["oxygen"]       = (w, n) => w.OxygenFreed,
        ["station_full"] = (w, n) => w.Station.Lives() && w.Station.Energy >= ChargeStation.Capacity - 0.1f,
        ["orb_seated"]   = (w, n) => Count(w.Orbs, orb => orb.Seated) >= n,
        ["tree_level"]   = (w, n) => w.Tree.Lives() && w.Tree.Level >= n,
        ["rocket_parts"] = (w, n) => BotBrain.PartsReady() >= n,
        ["rocket_ready"] = (w, n) => w.RocketBuild.Lives() && w.RocketBuild.IsReady,
        ["platform"]     = (w, n) => w.PlatformVisited,
        ["pack_doubled"] = (w, n) => w.Workshop.Lives() && w.Workshop.State == PackWorkshop.Phase.Spent,
        ["warlord"]      = (w, n) => Count(Warlord.All) >= n,
        ["caves_razed"]  = (w, n) => Count(w.Caves, cave => !cave.Alive) >= n,
        ["explored_far"] = (w, n) => Math.Abs(HeroX) > World.LabAt,
        ["titan_out"]    = (w, n) => TitanShaft.I.Lives() && TitanShaft.I.State == TitanShaft.Stage.Out,
        ["titan_code"]   = (w, n) => TitanKey.Found,
        ["boss_killed"]  = (w, n) => Scenes.First<RiftBoss>() is { Alive: false },
        ["plinth_fixed"] = (w, n) => w.Plinth.Lives() && w.Plinth.Ready,
    };

    /// <summary>Whether there are required goals and all of them are reached.</summary>
    public bool RequiredDone => R.goals.Exists(goal => goal.required) && !R.goals.Exists(goal => goal.required && !goal.done);

    /// <summary>
    /// A null or unknown kind counts as not reached. The empty string stands in for null because a
    /// dictionary throws on a null key.
    /// </summary>
    public static bool Check(GoalState goal, World w) =>
        TESTS.TryGetValue(goal.kind ?? "", out var reached) && reached(w, Maths.RoundInt(goal.value));

    /// <summary>Notes the goals that have been reached since the last call.</summary>
    /// <param name="t">Game seconds since the program's start.</param>
    public void CheckGoals(World w, float t)
    {
        foreach (var goal in R.goals)
        {
            // A goal that is done isn't tested again, so it stays done even if the world falls
            // back, as when the only wall breaks after "walls" was reached. This also keeps its
            // event to one per goal.
            if (goal.done || !Check(goal, w)) continue;
            (goal.done, goal.sol, goal.time) = (true, w.Day, t);
            Event("goal", "цель выполнена: " + goal.title, HeroX);
            AddToSharedLog(goal);
        }
    }

    /// <summary>Reads the goals from a file; returns the built-in ones if that fails or the file has none.</summary>
    public static GoalFile LoadGoals(string path, out string source)
    {
        // Names the built-in goals until a file is accepted, so every way out that returns them
        // reports the right source.
        source = "встроенные";
        if (string.IsNullOrEmpty(path)) return BuiltIn();
        try
        {
            if (!File.Exists(path)) Log.Warn($"Бот: файла целей нет ({path}) — беру встроенные");
            else if (Json.Read<GoalFile>(File.ReadAllText(path)) is { goals.Count: > 0 } file)
            {
                // An unknown kind only brings a warning. The goal stays in the list, but Check
                // can't pass it, so if it is required, RequiredDone stays false for the whole run.
                foreach (var goal in file.goals)
                    if (!TESTS.ContainsKey(goal.kind ?? "")) Log.Warn($"Бот: у цели «{goal.id}» незнакомый вид «{goal.kind}»");
                source = path;
                return file;
            }
        }
        catch (Exception error) { Log.Warn($"Бот: файл целей не прочитался ({path}): {error.Message}"); }
        // Reached when the file is missing, holds no goals, or throws while being read.
        return BuiltIn();
    }

    /// <summary>
    /// RequiredDone waits only for the first three goals. "survive" with 20 is met as soon as sol
    /// 20 begins, not when it ends. "oxygen" and "station_full" ignore their value.
    /// </summary>
    static GoalFile BuiltIn() => new()
    {
        goals =
        [
            new() { id = "sol20",   title = "Дожить до 20-го сола", kind = "survive",      value = 20, required = true },
            new() { id = "turrets", title = "Построить две турели", kind = "turrets",      value = 2,  required = true },
            new() { id = "oxygen",  title = "Выпустить кислород",   kind = "oxygen",       value = 1,  required = true },
            new() { id = "wall",    title = "Первая стена",         kind = "walls",        value = 1 },
            new() { id = "soldier", title = "Первый военный",       kind = "soldiers",     value = 1 },
            new() { id = "station", title = "Станция заправлена",   kind = "station_full", value = 1 },
        ],
        roster =
        [
            new() { job = "Gunner",  count = 2, from = 1 },
            new() { job = "Builder", count = 2, from = 1 },
            new() { job = "Miner",   count = 2, from = 2 },
            new() { job = "Gunner",  count = 4, from = 4 },
        ],
    };

    public static int SolidWalls(World w) => Count(w.Walls, wall => wall.Solid);

    public static int Count(World w, Robot.Role role)
    {
        int n = 0;
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == role) n++;
        return n;
    }

    /// <summary>
    /// Counts the living things that pass the test, or all living ones without a test. Lives() is
    /// asked first, so "caves_razed" counts a cave only if its object still lives while its Alive
    /// is false.
    /// </summary>
    static int Count<T>(List<T> things, Func<T, bool> counts = null) where T : Component
    {
        int n = 0;
        foreach (var thing in things)
            if (thing.Lives() && (counts == null || counts(thing))) n++;
        return n;
    }

    /// <summary>
    /// One solid wall of at least this level is enough: a wall of level 3 also meets a goal of 2.
    /// </summary>
    static bool HasWallOf(World w, int level)
    {
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Solid && wall.Level >= level) return true;
        return false;
    }
}
