namespace Tarnwel;

public sealed partial class BotBrain
{
    /// <summary>
    /// What the bot does in a plan. No plan has Idle, Shop or Crawl. Enter: goes to the factory for a robot. Cool: stands until
    /// its boost has cooled. Squash: runs over a small creature or an acid fruit. Secret: looks for a chest in a secret room.
    /// Board: climbs into the titan. Escort: wakes a turret's orb or leads it to a free mast. Orbit: flies to the platform.
    /// </summary>
    public enum Act
    {
        Idle, Drive, Pay, Take, Enter, Shop, Home, Crawl, Explore, Flee, Patrol, Cool, Squash, Secret, Board, Escort, Orbit,
    }

    /// <summary>Something that the bot could do next.</summary>
    /// <param name="X">Where the bot goes for it.</param>
    /// <param name="Score">Points by which plans are compared: about 100 for what can't wait, near 0 for pastimes.</param>
    /// <param name="What">The plan in the bot's own words.</param>
    public sealed record Plan(Act Act, float X, float Score, string What, Mood Mood)
    {
        public Entity Target;

        /// <summary>Role of the robot to buy in the factory.</summary>
        public Robot.Role Job;

        /// <summary>Game time at which the plan was chosen.</summary>
        public float Since;

        /// <summary>Seconds after which the plan counts as stuck. With Far, the time for the way is added to them.</summary>
        public float Limit = 40;

        /// <summary>Grams in the backpack at which taking ends before it is full; 0 for no such limit.</summary>
        public float Enough;

        /// <summary>Grams in the backpack at which paying ends; 0 for no such limit.</summary>
        public float Floor;

        /// <summary>Grams that the bot leaves unpaid.</summary>
        public float KeepOwed;

        /// <summary>Whether the plan was chosen far away from its target. Then it isn't given up lightly.</summary>
        public bool Far;

        /// <summary>Whether the way may lead among creatures.</summary>
        public bool Brave;
    }

    /// <summary>Plans to do something with a thing, at its place.</summary>
    static Plan Aim(Act act, Entity e, float score, string what, Mood mood) =>
        new(act, e.Alive()?.X ?? 0, score, what, mood) { Target = e };
}
