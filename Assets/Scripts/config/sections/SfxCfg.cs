/*
 * Supplies the sound settings: the master switch and volume, the distances at which sounds become
 * audible, and the limits on simultaneous voices. Other code reads the numbers directly, but
 * should ask SfxOn rather than sfxOn, because the property also takes the release mode into
 * account.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Sounds: volume, reach and voices.</summary>
    [Serializable]
    public class SfxCfg
    {
        /// <summary>
        /// Kept as 0 or 1 in a float, so SfxOn tests against 0.5. In release mode that property
        /// returns true even when this is 0.
        /// </summary>
        [Param("Звуки включены",
            "Играют ли звуки игры. Выключено — всё замолкает разом, а громкость не сбивается.",
            "Выкл", "Вкл")]
        public float sfxOn = 1f;

        [Param("Громкость звуков", "Громкость звуков игры.", 0, 1, 0.05f)]
        public float sfx = 0.7f;

        /// <summary>
        /// At 3, pitch factors run from 0.97 to 1.03, about half a semitone each way.
        /// </summary>
        [Param("Разброс высоты",
            "На сколько процентов каждый звук мира бывает выше или ниже, чтобы " +
            "повторы не звучали одинаково. Звуков экрана это не касается.",
            0, 10, 0.5f, "%")]
        public float pitchJitter = 3f;

        [Group("Слышимость")]
        [Param("Расстояние до начала звука",
            "С какого расстояния слышно вещь, считая и вбок, и вверх. На этой черте звук начинается с нуля и растёт ровно.",
            0, 4000, 20, "пикс")]
        public float sfxReach = 600f;

        [Param("Расстояние до важных звуков",
            "С какого расстояния слышно важные в бою звуки: выстрелы, разрывы, гибель машин и тварей.",
            0, 4000, 20, "пикс")]
        public float loudReach = 1000f;

        /// <summary>
        /// The default sits at the maximum. With perSound at 10, one sound cannot occupy the whole
        /// pool.
        /// </summary>
        [Group("Голоса")]
        [Param("Голосов всего",
            "Сколько звуков играет разом. Когда заняты все, новый забирает самый тихий. Петли и музыка не в счёт.",
            8, 32, 1)]
        public float voices = 32f;

        [Param("Копий одного звука", "Сколько копий одного звука играет разом. Далёкие и затихающие не в счёт.", 1, 12, 1)]
        public float perSound = 10f;

        /// <summary>
        /// A gap of 0.02 s allows at most 50 starts of one sound per second; 0 removes the pause.
        /// </summary>
        [Param("Повтор не чаще",
            "Чаще, чем раз в столько секунд, один и тот же звук не начинается. У ударов по крупным тварям перерыв свой.",
            0, 0.2f, 0.01f, "с")]
        public float repeatGap = 0.02f;

        /// <summary>Whether sounds play. The players' game has no such switch, only the volume.</summary>
        public bool SfxOn => sfxOn > 0.5f || ReleaseMode.On;
    }
}
