namespace Tarnwel;

public static partial class BeastParts
{
    /// <summary>
    /// One of the chassis of a kind. Its key is a part of the names of its sheets, and is stored in saved parties.
    /// </summary>
    public sealed class Gear(string title, string key, float hp, Func<GameConfig.EnemyCfg, float> speed)
    {
        public string Title { get; } = title;
        public string Key { get; } = key;

        /// <summary>Hit points that the chassis adds to the body's.</summary>
        public float Hp { get; set; } = hp;

        /// <summary>Pixels per second at which a creature with this chassis moves, as configured.</summary>
        public float Speed => speed(GameConfig.I.enemies);

        public void SetHp(float hp) => Hp = Math.Max(0, hp);
    }
}
