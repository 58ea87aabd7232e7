namespace Tarnwel;

// The run report and the goal file. The fields' names are the keys of their JSON; times are game seconds, and a sol is a day with
// its night.
public sealed partial class BotChronicle
{
    [Serializable]
    public sealed class Report
    {
        public int format = 1;

        /// <summary>
        /// batch: the label that --bot-batch gave the run. device: what the bot was to play with, "gamepad" or else "keyboard";
        /// hands tells what it used.
        /// </summary>
        public string id = "", batch = "", started = "", finished = "", build = "", device = "";

        /// <summary>How the bot pressed keys (<see cref="BotHands.Kind"/>), and the skill it was given.</summary>
        public string hands = "", level = "";
        public int seed;

        /// <summary>How many times faster than real time the game ran.</summary>
        public float speed;

        /// <summary>
        /// seeAll: whether the bot knew things that hadn't been on its screen. takeover: whether a person has steered in between.
        /// </summary>
        public bool seeAll, takeover;
        public int boostPresses, overheats;

        /// <summary>status: running, done or aborted. endReason: a keyword, such as "game_over". endText: a sentence.</summary>
        public string status = "running", endReason = "", endText = "";
        public int endSol;
        /// <summary>Game time and the hero's world x at the end of the run, and the real seconds that the run took.</summary>
        public float endTime, endX, realSeconds;
        public List<GoalState> goals = [];
        public List<Sample> timeline = [];
        public List<NightStat> nights = [];
        public List<Ev> events = [];

        /// <summary>settings: the game's settings as JSON. goalsFile: path of the goal file, or "встроенные".</summary>
        public string settings = "{}", goalsFile = "";
    }

    [Serializable]
    public sealed class Sample
    {
        public float t;
        public int sol;
        public bool night;

        /// <summary>The hero: grams in his backpack, and his place.</summary>
        public float energy, x;

        /// <summary>
        /// Standing walls and the sum of their levels; robots and the soldiers among them; creatures in the whole world; armed
        /// turrets.
        /// </summary>
        public int walls, wallLevels, robots, soldiers, enemies, turrets;

        /// <summary>How far the turrets have come; see <see cref="TurretStages"/>.</summary>
        public string tur;

        /// <summary>Grams in the base's charging station.</summary>
        public float station;
        /// <summary>What the bot was doing, in its own words.</summary>
        public string doing;
    }

    [Serializable]
    public sealed class NightStat
    {
        public int sol;
        public bool blood;

        /// <summary>Most creatures at once, and standing walls at dusk and at dawn.</summary>
        public int peakEnemies, wallsBefore, wallsAfter;

        /// <summary>Fewest grams in the hero's backpack.</summary>
        public float energyMin;
        public bool heroFell;
    }

    /// <summary>Something that happened to the bot, or that it decided.</summary>
    [Serializable]
    public sealed class Ev
    {
        public float t;
        public int sol;
        public string kind, text;

        /// <summary>World x of the hero, or of the wall that rose or fell; 0 for an event without a place.</summary>
        public float x;

        /// <summary>Name of a <see cref="BotBrain.Mood"/> in lower case; empty for an event without one.</summary>
        public string mood;
    }

    [Serializable]
    public sealed class GoalFile
    {
        public List<GoalLine> goals = [];
        public List<RosterEntry> roster = [];

        /// <summary>The last sol that a run may play.</summary>
        public int maxSol = 21;
    }

    [Serializable]
    public sealed class GoalLine
    {
        public string id = "", title = "", kind = "";

        /// <summary>What the kind's test asks for: a number of sols, walls, robots …; kinds without a number ignore it.</summary>
        public float value;
        public bool required;
    }

    /// <summary>Number of robots of a role that are wanted from a sol on.</summary>
    [Serializable]
    public sealed class RosterEntry
    {
        public string job = "";
        public int count, from;
    }

    [Serializable]
    public sealed class GoalState
    {
        public string id, title, kind;

        /// <summary>What the goal asks for, as in <see cref="GoalLine"/>; not how far it has come.</summary>
        public float value;
        public bool required, done;

        /// <summary>When the goal was reached; −1 before that.</summary>
        public int sol = -1;
        public float time = -1;
    }
}
