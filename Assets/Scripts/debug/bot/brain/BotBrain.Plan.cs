namespace Tarnwel;

public sealed partial class BotBrain
{
    public enum Act
    {
        Idle, Drive, Pay, Take, Enter, Shop, Home, Crawl, Explore, Flee, Patrol, Cool, Squash, Secret, Board, Escort, Orbit,
    }

    /// <summary>Something that the bot could do next.</summary>
    public sealed record Plan(Act Act, float X, float Score, string What, Mood Mood)
    {
        public Entity Target;

        /// <summary>Role of the robot to buy in the factory.</summary>
        public Robot.Role Job;

        /// <summary>Since: game time at which the plan was chosen. Limit: seconds after which it counts as stuck.</summary>
        public float Since, Limit = 40;

        /// <summary>
        /// Limits, used only above 0. Enough: tank level at which taking ends. Floor: tank level at which paying ends. KeepOwed:
        /// grams that the bot leaves unpaid.
        /// </summary>
        public float Enough, Floor, KeepOwed;

        /// <summary>Whether the way is long. Such a plan isn't given up lightly.</summary>
        public bool Far;

        /// <summary>Whether the way may lead among creatures.</summary>
        public bool Brave;
    }

    static Plan Aim(Act act, Entity e, float score, string what, Mood mood) =>
        new(act, e.Alive()?.X ?? 0, score, what, mood) { Target = e };
}
