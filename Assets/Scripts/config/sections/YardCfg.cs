namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Who comes out of a cave's back at night, into the yard behind it. Every biome has its own numbers.</summary>
    [Serializable]
    public class YardCfg
    {
        // Both lists hold pairs: a creature's number, and the seconds from one of that kind to the next.
        [Group("Ночью к юнитам")]
        [Creature(Every = 20)]
        [Param("Ночью к юнитам",
            "Пока ночью на задворках — за живой пещерой, вдали от базы — есть хоть один юнит, " +
            "кроме героя, эти твари выходят из тыла пещеры, каждая раз в свои секунды, и идут на " +
            "юнитов. Ноль секунд — не выходит. Раньше своей ночи тварь не выйдет.",
            0, 120, 1, "с")]
        public float[] nightUnits = { 1f, 20f, 2f, 8f, 6f, 15f };

        [Group("Ночью к герою")]
        [Creature(Every = 15)]
        [Param("Ночью к герою",
            "Пока на задворках ночью стоит целый герой, эти твари выходят из тыла пещеры, каждая раз в свои " +
            "секунды, и идут на него; самая первая — почти сразу. Ноль секунд — не выходит. Засада у самой " +
            "пещеры, пока он там, молчит.",
            0, 120, 0.5f, "с")]
        public float[] nightHero = { 1f, 15f, 2f, 20f };

        public IEnumerable<(int Creature, float Every)> NightUnits => CreatureList.Pairs(nightUnits);
        public IEnumerable<(int Creature, float Every)> NightHero => CreatureList.Pairs(nightHero);
    }
}
