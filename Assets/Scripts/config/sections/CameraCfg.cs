/*
 * Sets how the camera zooms, runs ahead of the hero, shakes and holds the far layers when it pulls
 * back. The fields are plain floats without logic, and the attributes only describe their settings
 * rows. Zooms marked × are factors, where 1 changes nothing, and fields marked as a share run from
 * 0 to 1.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How the camera follows, widens and shakes.</summary>
    [Serializable]
    public class CameraCfg
    {
        [Param("Приближение", "", 1, 6, 0.25f, "×")]
        public float baseZoom = 2f;

        [Param("Расширение обзора", "", 1, 2.5f, 0.05f, "×")]
        public float wideFactor = 1f;

        [Param("Время смены обзора", "", 0.02f, 1.5f, 0.02f, "с")]
        public float zoomTime = 0.15f;

        [Param("Опережение", "", 0, 450, 5, "пикс")]
        public float lookAhead = 80f;

        /// <summary>
        /// The wait comes before the move: 2.2 s here and 3 s of leadTime make about 5.2 s until
        /// the camera stands 80 pixels ahead. The way back has its own, much shorter time in
        /// centerTime.
        /// </summary>
        [Param("Задержка опережения", "", 0, 6, 0.1f, "с")]
        public float leadDelay = 2.2f;

        [Param("Время перехода к опережению", "", 0.1f, 10, 0.1f, "с")]
        public float leadTime = 3f;

        [Param("Время возврата к центру", "", 0.1f, 5, 0.1f, "с")]
        public float centerTime = 0.7f;

        [Param("Потолок ленты хода", "", 0, 60, 1, "кадр/с")]
        public float stepFpsCap = 24f;

        [Group("Тряска")]
        [Param("Тряска: полная сила", "", 0, 800, 10, "пикс")]
        public float shakeFull = 240f;

        [Param("Тряска: спад", "", 0, 800, 10, "пикс")]
        public float shakeFade = 160f;

        /// <summary>
        /// At 1 a layer keeps its size when the view widens, at 0 it shrinks with the world. The
        /// defaults fall from far to near, 1, 0.8 and 0.6, which preserves the feeling of depth.
        /// </summary>
        [Group("Дальние планы при отъезде")]
        [Param("Дальний план: держит размер", "", 0, 1, 0.05f, "доля")]
        public float farKeep = 1f;

        [Param("Средний план: держит размер", "", 0, 1, 0.05f, "доля")]
        public float midKeep = 0.8f;

        [Param("Ближний план: держит размер", "", 0, 1, 0.05f, "доля")]
        public float nearKeep = 0.6f;

        [Param("Облака: держат размер", "", 0, 1, 0.05f, "доля")]
        public float cloudKeep = 1f;

        [Group("Обзор")]
        [Param("Обзор Титана", "", 0.25f, 4, 0.05f, "×")]
        public float titanZoom = 1.3f;

        [Param("Обзор Колосса", "", 0.25f, 4, 0.05f, "×")]
        public float colossusZoom = 1.5f;

        [Param("Обзор космонавта", "", 0.25f, 4, 0.05f, "×")]
        public float astroZoom = 0.8f;

        [Group("Пересадка")]
        [Param("Переход камеры на пересадке", "", 0.2f, 8, 0.1f, "с")]
        public float swapTime = 5f;

        /// <summary>
        /// Counted back from the end of the swap: with swapTime at 5 s and 1 s here, the mark falls
        /// at second 4.
        /// </summary>
        [Param("Зум до конца пересадки", "", 0, 5, 0.05f, "с")]
        public float zoomLead = 1f;

        [Group("Дозорные камеры")]
        [Param("Дозорные камеры: размер", "", 10, 50, 1, "%")]
        public float watchSize = 28f;
    }
}
