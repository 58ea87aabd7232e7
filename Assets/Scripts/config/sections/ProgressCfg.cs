namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>What opens up as the party visits more biomes.</summary>
    [Serializable]
    public class ProgressCfg
    {
        [Param("Пещер на сторону", "", 1, 3, 1, "шт", restart: true)]
        public float[] caves = { 1f, 1f, 2f, 2f, 2f };

        [Param("Стартовая основа", "", 0, 30, 1, "шт")]
        public float[] baseWave = { 3f, 3f, 3f, 3f, 3f };

        [Param("Институт Титана — с посещения", "", 1, 5, 1, restart: true)]
        public float instituteFrom = 2f;

        [Param("Сорняк у дерева — с посещения", "", 1, 5, 1)]
        public float weedFrom = 2f;

        [Param("Аванпост — с посещения", "", 1, 5, 1, restart: true)]
        public float outpostFrom = 1f;

        [Param("Лаборатория питомцев — с посещения", "", 1, 5, 1, restart: true)]
        public float petLabFrom = 2f;
    }
}
