namespace Tarnwel;

// Sparks from the icon of a card that arrives, and from all over one that leaves.
public sealed partial class AchievementToast
{
    /// <summary>Sparks that can exist at once; further ones are left out.</summary>
    const int SPARK_POOL = 160;

    /// <summary>
    /// Upward speed that a burst starts with, in pixels of the card's plate per second, and the fall, in those per second
    /// squared.
    /// </summary>
    const float SPARK_LIFT = 30, SPARK_FALL = 60;

    /// <summary>Share of its speed that a spark keeps after a sixtieth of a second.</summary>
    const float SPARK_KEEPS = 0.94f;

    /// <summary>Share of a burst's sparks that are two pixels wide.</summary>
    const float LARGE = 0.3f;

    /// <summary>Sparks per second from a card that leaves.</summary>
    const float CRUMBS = 60;

    static readonly Color32[] SPARK =
        [new(255, 255, 255, 255), new(210, 248, 255, 255), new(115, 224, 255, 255), new(115, 224, 255, 255),
            new(255, 222, 140, 255)];

    sealed class Spark(Image img)
    {
        public readonly Image img = img;

        /// <summary>Place and speed in pixels of the screen.</summary>
        public Vector2 pos, vel;

        /// <summary>Seconds that the spark has lived, and that it lives in all.</summary>
        public float life, max;

        public bool On => life < max;
    }

    readonly List<Spark> sparks = [];
    UiObject sparkLayer;

    void Burst(Vector2 at)
    {
        if (Cfg.iconSparks < 1) return;
        for (int i = 0; i < Maths.RoundInt(Cfg.iconSparks); i++)
        {
            var velocity =
                Maths.Direction(Vary(0, 2 * Maths.PI)) * Vary(0.33f, 1.33f) * Cfg.sparkSpeed + new Vector2(0, SPARK_LIFT);
            Emit(at, velocity, SPARK[i % SPARK.Length], seconds: Vary(0.45f, 0.95f), side: SharedRandom.Chance(LARGE) ? 2 : 1);
        }
    }

    /// <summary>Throws sparks from anywhere on a card that leaves.</summary>
    void Crumble(Vector2 corner, float dt)
    {
        for (int i = Fx.Count(CRUMBS * dt); i > 0; i--)
            Emit(corner + unit * size * new Vector2(Vary(0, 1), Vary(0, 1)), new(Vary(-6, 14), Vary(20, 50)), SPARK[2],
                seconds: 0.5f, side: 1);
    }

    /// <param name="at">Place in pixels of the screen.</param>
    /// <param name="velocity">In pixels of the plate per second.</param>
    /// <param name="side">Width and height in pixels of the plate.</param>
    void Emit(Vector2 at, Vector2 velocity, Color color, float seconds, float side)
    {
        var spark = sparks.Find(static s => !s.On);
        if (spark == null && sparks.Count == SPARK_POOL) return;
        if (spark == null) sparks.Add(spark = new(Picture("spark", sparkLayer)));
        (spark.pos, spark.vel, spark.life, spark.max) = (at, velocity * unit, 0, seconds);
        (spark.img.Color, spark.img.Box.Size) = (color, new(side * unit));
    }

    void MoveSparks(float dt)
    {
        foreach (var spark in sparks)
        {
            if (!spark.On) continue;
            spark.life += dt;
            spark.vel = spark.vel * Kept(SPARK_KEEPS, dt) - new Vector2(0, SPARK_FALL * unit * dt);
            spark.pos += spark.vel * dt;
            (spark.img.Box.Place, spark.img.Box.Active) = (spark.pos, spark.On);
            spark.img.Color = spark.img.Color.WithAlpha(1 - spark.life / spark.max);
        }
    }
}
