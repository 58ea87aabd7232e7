/*
 * Describes the night sky: how dense, bright and coloured the stars are, how some of them twinkle,
 * vanish or flare, and how the pole star and the ringed planet look. The class only stores
 * defaults with their panel attributes. Effects are set by a share of stars, an interval and a
 * duration, so how busy the sky looks depends on the three together.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The stars and the ringed planet.</summary>
    [Serializable]
    public class SkyCfg
    {
        [Group("Россыпь", level: 2, parent: "Звёзды")]
        [Param("Живость неба ночного", "", 0, 2, 0.05f, "×")]
        public float starLife = 0.75f;

        [Param("Звёзды: густота", "", 0, 1, 0.01f, "доля")]
        public float stars = 0.56f;

        [Param("Звёзды: яркость", "", 0, 3, 0.05f, "×")]
        public float starBright = 1f;

        [Param("Звёзды: крупность", "", 0.5f, 3, 0.05f, "×")]
        public float starSize = 1f;

        /// <summary>
        /// A packed RGB value in a float. A float holds integers exactly up to 2^24, so any 24-bit
        /// colour survives: 0xFFD5AB is stored as exactly 16766379. Adding an alpha byte would
        /// exceed that and lose low bits.
        /// </summary>
        [Group("Цвета", level: 2)]
        [Param("Тёплые: цвет", "", color: true)]
        public float warmColor = 0xFFD5AB;

        /// <summary>
        /// One of four tint shares. The defaults 0.28, 0.26, 0.12 and 0.34 add up to 1; nothing in
        /// this class restores that sum when one is moved.
        /// </summary>
        [Param("Тёплые: доля", "", 0, 1, 0.01f)]
        public float warmShare = 0.28f;

        [Param("Холодные: цвет", "", color: true)]
        public float coldColor = 0xAFC9FF;

        [Param("Холодные: доля", "", 0, 1, 0.01f)]
        public float coldShare = 0.26f;

        [Param("Зеленоватые: цвет", "", color: true)]
        public float greenColor = 0xCBFFD7;

        [Param("Зеленоватые: доля", "", 0, 1, 0.01f)]
        public float greenShare = 0.12f;

        [Param("Белые: цвет", "", color: true)]
        public float whiteColor = 0xFFFFFF;

        [Param("Белые: доля", "", 0, 1, 0.01f)]
        public float whiteShare = 0.34f;

        [Param("Оттенок: разброс к белому", "", 0, 1, 0.01f, "доля")]
        public float tintWhite = 0.55f;

        [Param("Оттенок: разброс тепла", "", 0, 3, 0.05f, "×")]
        public float tintWarm = 1f;

        /// <summary>
        /// Share of stars that twinkle. With a 0.7 s twinkle every 8.5 s, such a star is
        /// mid-twinkle about 8% of the time.
        /// </summary>
        [Group("Помаргивание", level: 2)]
        [Param("Помаргивают: доля", "", 0, 1, 0.01f, "доля")]
        public float twShare = 0.32f;

        [Param("Помаргивают: раз в (секунд)", "", 1, 60, 0.5f, "с")]
        public float twEvery = 8.5f;

        [Param("Помаргивание: длится", "", 0.1f, 3, 0.05f, "с")]
        public float twTime = 0.7f;

        [Param("Помаргивание: глубина", "", 0, 1, 0.01f, "доля")]
        public float twDepth = 0.55f;

        [Group("Исчезновение", level: 2)]
        [Param("Пропадают: доля", "", 0, 1, 0.01f, "доля")]
        public float ghShare = 0.16f;

        /// <summary>
        /// Leave room for the whole disappearance: a 1.2 s fade and up to 3 s of absence take 4.2 s
        /// of the 16.5 s interval.
        /// </summary>
        [Param("Пропадают: раз в (секунд)", "", 2, 120, 0.5f, "с")]
        public float ghEvery = 16.5f;

        [Param("Пропадают: тают за", "", 0.1f, 5, 0.05f, "с")]
        public float ghFade = 1.2f;

        [Param("Пропадают: нет их до", "", 1, 10, 0.1f, "с")]
        public float ghGone = 3f;

        [Group("Вспышки", level: 2)]
        [Param("Вспыхивают: доля", "", 0, 1, 0.01f, "доля")]
        public float flShare = 0.22f;

        [Param("Вспыхивают: раз в (секунд)", "", 1, 120, 0.5f, "с")]
        public float flEvery = 8.5f;

        /// <summary>
        /// A brightness threshold, not a share of stars like flShare: raising it leaves fewer stars
        /// bright enough to qualify.
        /// </summary>
        [Param("Вспыхивают: с блеска", "", 0, 1, 0.01f, "доля")]
        public float flFrom = 0.64f;

        /// <summary>
        /// First of three phases. Rise 0.3, hold 0.3 and fall 1 make a 1.6 s flare; flHold may be
        /// zero, while the other two keep positive minimums.
        /// </summary>
        [Param("Вспышка: разгорается", "", 0.05f, 3, 0.05f, "с")]
        public float flUp = 0.3f;

        [Param("Вспышка: держит", "", 0, 3, 0.05f, "с")]
        public float flHold = 0.3f;

        [Param("Вспышка: гаснет", "", 0.1f, 5, 0.05f, "с")]
        public float flDown = 1f;

        [Param("Вспышка: длина лучей", "", 2, 40, 1, "пикс")]
        public float flRay = 12f;

        [Param("Вспышка: сила лучей", "", 0, 2, 0.05f, "×")]
        public float flRayPower = 0.9f;

        [Param("Вспышка: середина ярче на", "", 0, 2, 0.05f, "доля")]
        public float flCore = 0.6f;

        [Param("Вспышка: ореол у середины", "", 0, 1, 0.01f)]
        public float flHalo = 0.18f;

        /// <summary>
        /// A fraction of the width, so the star keeps its relative place at any resolution: 0.185
        /// of 1920 px is about 355 px.
        /// </summary>
        [Group("Полярная звезда", level: 2)]
        [Param("Полярная: место по ширине", "", 0, 1, 0.005f, "доля")]
        public float polarX = 0.185f;

        [Param("Полярная: место по высоте", "", 0, 1, 0.005f, "доля")]
        public float polarY = 0.88f;

        [Param("Полярная: яркость", "", 0, 4, 0.05f, "×")]
        public float polarBright = 1.3f;

        [Param("Полярная: размер", "", 0.5f, 8, 0.1f, "пикс")]
        public float polarSize = 2.5f;

        [Param("Полярная: цвет", "", color: true)]
        public float polarColor = 0xFFF6E6;

        [Param("Полярная: ореол", "", 0, 2, 0.01f)]
        public float polarHalo = 0.35f;

        /// <summary>
        /// A multiplier, whereas polarSize is in pixels.
        /// </summary>
        [Param("Полярная: ширина ореола", "", 1, 10, 0.1f, "×")]
        public float polarHaloSize = 3f;

        [Group("Сатурн")]
        [Param("Сатурн: дымка", "", 0, 1, 0.05f, "доля")]
        public float saturnAir = 0.8f;

        /// <summary>
        /// The step of 1 limits the panel to whole multiples, from 1 to 4.
        /// </summary>
        [Param("Сатурн: размер", "", 1, 4, 1, "×")]
        public float saturnSize = 2f;
    }
}
