namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The creatures of the night: who comes when, how strong, how fast, and what it does.</summary>
    [Serializable]
    public class EnemyCfg
    {
        [Unit("Крючник"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float grappleHp = 90f;

        [Unit("Пиявка"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float leechHp = 1f;

        [Unit("Лягушка"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float frogHp = 3f;

        [Unit("Буравчик"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float gimletHp = 5f;

        [Unit("Перископ"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float periscopeHp = 7f;

        [Unit("Навозник"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float rollerHp = 2f;

        [Unit("Позвонец"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float chainHp = 1f;

        [Unit("Песчаные блохи"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float sandFleaHp = 0.5f;

        [Unit("Песчаный скат"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float saltwingHp = 1f;

        [Unit("Песчаный кит"), Param("Жизни", "", 0.1f, 200, 0.1f, "ед.")]
        public float sandwhaleHp = 13f;

        [Group("Подземье")]
        [Param("Тень: цвет", "", color: true)]
        public float underDark = 0x110701;

        [Param("Тень: непрозрачность", "", 0, 1, 0.01f)]
        public float underAlpha = 0.55f;

        [Unit("Пиявка"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float leechFrom = 1f;

        [Unit("Пиявка"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float leechWeight = 3f;

        [Unit("Пиявка"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float leechMax = 0f;

        [Unit("Пиявка"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float leechHomes = 1f;

        [Unit("Бабайка"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float boogieDamage = 1f;

        [Unit("Бабайка"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float boogieTheft = 1f;

        [Unit("Бабайка"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float boogieFrom = 3f;

        [Unit("Бабайка"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float boogieWeight = 2.5f;

        [Unit("Бабайка"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float boogieMax = 0f;

        [Unit("Бабайка"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float boogieHomes = -1f;

        [Unit("Лягушка"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float frogDamage = 1f;

        [Unit("Лягушка"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float frogTheft = 1f;

        [Unit("Лягушка"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float frogFrom = 2f;

        [Unit("Лягушка"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float frogWeight = 2f;

        [Unit("Лягушка"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float frogMax = 0f;

        [Unit("Лягушка"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float frogHomes = 1f;

        [Unit("Песчаные блохи"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float sandFleaFrom = 1f;

        [Unit("Песчаные блохи"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float sandFleaWeight = 2.6f;

        [Unit("Песчаные блохи"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float sandFleaMax = 0f;

        [Unit("Песчаные блохи"), Param("В первую ночь — с каждой стороны", "", 0, 20, 1, "шт")]
        public float sandFleaFirst = 2f;

        [Unit("Песчаные блохи"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float sandFleaHomes = 2f;

        [Unit("Буравчик"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float gimletFrom = 6f;

        [Unit("Буравчик"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float gimletWeight = 2f;

        [Unit("Буравчик"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float gimletMax = 0f;

        [Unit("Буравчик"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float gimletHomes = 2f;

        [Unit("Перископ"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float periscopeFrom = 5f;

        [Unit("Перископ"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float periscopeWeight = 0.7f;

        [Unit("Перископ"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float periscopeMax = 1f;

        [Unit("Перископ"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float periscopeHomes = 2f;

        [Unit("Навозник"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float rollerFrom = 8f;

        [Unit("Навозник"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float rollerWeight = 1f;

        [Unit("Навозник"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float rollerMax = 0f;

        [Unit("Навозник"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float rollerHomes = 2f;

        [Unit("Позвонец"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float chainFrom = 2f;

        [Unit("Позвонец"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float chainWeight = 1.5f;

        [Unit("Позвонец"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float chainMax = 0f;

        [Unit("Позвонец"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float chainHomes = 2f;

        [Unit("Песчаный скат"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float saltwingFrom = 7f;

        [Unit("Песчаный скат"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float saltwingWeight = 2f;

        [Unit("Песчаный скат"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float saltwingMax = 0f;

        [Unit("Песчаный скат"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float saltwingHomes = 2f;

        [Unit("Песчаный кит"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float sandwhaleFrom = 9f;

        [Unit("Песчаный кит"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float sandwhaleWeight = 0.5f;

        [Unit("Песчаный кит"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float sandwhaleMax = 0f;

        [Unit("Песчаный кит"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float sandwhaleHomes = 2f;

        [Unit("Горилла"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float gorillaDamage = 3f;

        [Unit("Горилла"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float gorillaTheft = 1f;

        [Unit("Горилла"), Param("Урон камня", "", 0, 20, 0.5f, "ед.")]
        public float gorillaRockDamage = 2f;

        [Unit("Горилла"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float gorillaFrom = 4f;

        [Unit("Горилла"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float gorillaWeight = 1.5f;

        [Unit("Горилла"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float gorillaMax = 2f;

        [Unit("Горилла"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float gorillaHomes = -1f;

        [Unit("Копач"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float diggerDamage = 1f;

        [Unit("Копач"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float diggerTheft = 1f;

        [Unit("Копач"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float diggerFrom = 6f;

        [Unit("Копач"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float diggerWeight = 1.5f;

        [Unit("Копач"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float diggerMax = 0f;

        [Unit("Копач"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float diggerHomes = 1f;

        [Unit("Планер"), Param("Урон", "", 0, 20, 0.05f, "ед.")]
        public float gliderDamage = 0.35f;

        [Unit("Планер"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float gliderTheft = 0.35f;

        [Unit("Планер"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float gliderFrom = 5f;

        [Unit("Планер"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float gliderWeight = 2.4f;

        [Unit("Планер"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float gliderMax = 0f;

        [Unit("Планер"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float gliderHomes = 1f;

        [Unit("Плевун"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float spitterDamage = 1f;

        [Unit("Плевун"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float spitterTheft = 1f;

        [Unit("Плевун"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float spitterFrom = 7f;

        [Unit("Плевун"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float spitterWeight = 1f;

        [Unit("Плевун"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float spitterMax = 2f;

        [Unit("Плевун"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float spitterHomes = 1f;

        [Unit("Матка"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float brooderDamage = 1f;

        [Unit("Матка"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float brooderTheft = 1f;

        [Unit("Матка"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float brooderFrom = 8f;

        [Unit("Матка"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float brooderWeight = 0.8f;

        [Unit("Матка"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float brooderMax = 2f;

        [Unit("Матка"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float brooderHomes = 1f;

        [Unit("Трясун"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float shakerDamage = 1f;

        [Unit("Трясун"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float shakerTheft = 1f;

        [Unit("Трясун"), Param("Выходит с ночи", "", 1, 60, 1)]
        public float shakerFrom = 9f;

        [Unit("Трясун"), Param("Вес в жеребьёвке", "", 0, 10, 0.1f)]
        public float shakerWeight = 0.5f;

        [Unit("Трясун"), Param("Не больше за ночь", "", 0, 20, 1, "шт")]
        public float shakerMax = 2f;

        [Unit("Трясун"), Homes, Param("Биомы", "", -1, 1023, 1)]
        public float shakerHomes = 1f;

        [Group("Твари")]
        [Param("Множитель бегства", "", 1, 4, 0.1f, "×")]
        public float fleeMultiplier = 1.5f;

        [Param("Интервал ударов по стене", "", 0.1f, 5, 0.1f, "с")]
        public float attackInterval = 1f;

        [Group("Горение")]
        [Param("Урон горения в секунду", "", 0, 20, 0.1f, "/с")]
        public float burnDps = 1f;

        [Unit("Пиявка"), Param("Кража энергии", "", 0, 6, 0.01f, "г")]
        public float leechTheft = 0.25f;

        [Unit("Пиявка"), Param("Урон", "", 0, 20, 0.05f, "ед.")]
        public float leechDamage = 0.25f;

        [Unit("Пиявка"), Param("Пауза между укусами", "", 0.1f, 5, 0.1f, "с")]
        public float leechBiteInterval = 0.8f;

        [Unit("Пиявка"), Param("Гибнет на укусе", "", 0, 20, 1)]
        public float leechBitesLeft = 4f;

        [Unit("Пиявка"), Param("Дальность укуса", "", 3, 45, 1, "пикс")]
        public float leechBiteRadius = 14f;

        [Unit("Пиявка"), Param("Глубина укуса", "", 0, 20, 1, "пикс")]
        public float leechBiteSink = 10f;

        [Unit("Пиявка"), Param("Прыжок пиявки, от", "", 0.3f, 10, 0.1f, "с")]
        public float leechJumpMin = 1.4f;

        [Unit("Пиявка"), Param("Прыжок пиявки, до", "", 0.3f, 15, 0.1f, "с")]
        public float leechJumpMax = 3.6f;

        [Unit("Пиявка"), Param("Пиявка сквозь кладку", "", 0.5f, 10, 0.5f, "с")]
        public float leechWallTime = 2f;

        [Unit("Пиявка"), Param("Пиявку давит с", "", 0.3f, 1, 0.05f, "×")]
        public float leechSquashSpeed = 0.8f;

        [Unit("Пиявка"), Param("Размазывание пиявки", "", 0.5f, 6, 0.1f, "с")]
        public float leechSquashTime = 2.2f;

        [Unit("Песчаные блохи"), Param("Блох в стайке, от", "", 1, 12, 1, "шт")]
        public float sandFleaFlockMin = 3f;

        [Unit("Песчаные блохи"), Param("Блох в стайке, до", "", 1, 12, 1, "шт")]
        public float sandFleaFlockMax = 5f;

        [Unit("Песчаные блохи"), Param("Кража энергии", "", 0, 6, 0.01f, "г")]
        public float sandFleaTheft = 0.1f;

        [Unit("Песчаные блохи"), Param("Урон", "", 0, 20, 0.05f, "ед.")]
        public float sandFleaDamage = 0.2f;

        [Unit("Песчаные блохи"), Param("Гибнет на укусе", "", 0, 20, 1)]
        public float sandFleaBitesLeft = 1f;

        [Unit("Песчаные блохи"), Param("Пауза между бросками", "", 0.1f, 5, 0.1f, "с")]
        public float sandFleaRecover = 0.7f;

        [Unit("Песчаные блохи"), Param("Бросок с", "", 8, 80, 1, "пикс")]
        public float sandFleaLunge = 40f;

        [Unit("Песчаные блохи"), Param("Под песком, от", "", 0.2f, 5, 0.1f, "с")]
        public float sandFleaBurrowMin = 0.5f;

        [Unit("Песчаные блохи"), Param("Под песком, до", "", 0.2f, 5, 0.1f, "с")]
        public float sandFleaBurrowMax = 1.5f;

        [Unit("Песчаные блохи"), Param("Ошибки на охоте", "", 0, 1, 0.05f)]
        public float sandFleaSlip = 0.3f;

        [Unit("Песчаные блохи"), Param("Блоха давит с", "", 0.3f, 2, 0.05f, "×")]
        public float sandFleaSquashSpeed = 1.1f;

        [Unit("Песчаные блохи"), Param("Раздавливание блохи", "", 0.5f, 6, 0.1f, "с")]
        public float sandFleaSquashTime = 2.2f;

        [Unit("Буравчик"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float gimletDamage = 1f;

        [Unit("Буравчик"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float gimletTheft = 1f;

        [Unit("Буравчик"), Param("Удар с", "", 2, 40, 1, "пикс")]
        public float gimletReach = 12f;

        [Unit("Буравчик"), Param("Прыжков до цели", "", 0, 10, 1, "шт")]
        public float gimletHops = 6f;

        [Unit("Буравчик"), Param("Пауза между ударами", "", 0.1f, 3, 0.05f, "с")]
        public float gimletRecover = 0.6f;

        [Unit("Буравчик"), Param("Вылезает за", "", 0.1f, 2, 0.05f, "с")]
        public float gimletRiseTime = 0.45f;

        [Unit("Буравчик"), Param("Принимает форму за", "", 0.1f, 2, 0.05f, "с")]
        public float gimletFormTime = 0.2f;

        [Unit("Буравчик"), Param("Прыжок за", "", 0.2f, 1.5f, 0.05f, "с")]
        public float gimletHopTime = 0.3f;

        [Unit("Буравчик"), Param("Удар за", "", 0.2f, 1.5f, 0.05f, "с")]
        public float gimletStrikeTime = 0.4f;

        [Unit("Буравчик"), Param("Замечает ракету за", "", 0.2f, 3, 0.05f, "с")]
        public float gimletDodge = 1.2f;

        [Unit("Буравчик"), Param("Ракета ближе чем", "", 5, 120, 1, "пикс")]
        public float gimletDodgeRadius = 30f;

        [Unit("Буравчик"), Param("Отход от ракеты, от", "", 5, 150, 1, "пикс")]
        public float gimletRetreatMin = 30f;

        [Unit("Буравчик"), Param("Отход от ракеты, до", "", 5, 150, 1, "пикс")]
        public float gimletRetreatMax = 55f;

        [Unit("Перископ"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float periscopeDamage = 0.5f;

        [Unit("Перископ"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float periscopeTheft = 1f;

        [Unit("Перископ"), Param("Глаз от стены", "", 40, 600, 5, "пикс")]
        public float periscopeStandoff = 260f;

        [Unit("Перископ"), Param("Герой у стены ближе", "", 0, 600, 5, "пикс")]
        public float periscopeHeroNear = 200f;

        [Unit("Перископ"), Param("Роботы у стены ближе", "", 0, 600, 5, "пикс")]
        public float periscopeRobotNear = 100f;

        [Unit("Перископ"), Param("Брызги шмата", "", 4, 60, 1, "пикс")]
        public float periscopeSplash = 16f;

        [Unit("Перископ"), Param("Скорость шмата", "", 60, 1200, 10, "пикс/с")]
        public float periscopeShellSpeed = 500f;

        [Unit("Перископ"), Param("Высота полёта шмата", "", 40, 400, 5, "пикс")]
        public float periscopeShellApex = 180f;

        [Unit("Перископ"), Param("Набирает силу", "", 0.2f, 5, 0.1f, "с")]
        public float periscopeCharge = 1.4f;

        [Unit("Перископ"), Param("Смотрит", "", 0.3f, 8, 0.1f, "с")]
        public float periscopeWatch = 2.5f;

        [Unit("Перископ"), Param("Пауза между ударами", "", 0, 10, 0.1f, "с")]
        public float periscopeRest = 2.5f;

        [Unit("Перископ"), Param("Раньше толпы", "", 0, 30, 0.5f, "с")]
        public float periscopeAhead = 15f;

        [Unit("Перископ"), Param("Приседает за", "", 0.03f, 1, 0.01f, "с")]
        public float periscopeDuckLead = 0.15f;

        [Unit("Навозник"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float rollerDamage = 0.5f;

        [Unit("Навозник"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float rollerTheft = 1f;

        [Unit("Навозник"), Param("Пауза между таранами", "", 0.1f, 5, 0.05f, "с")]
        public float rollerCooldown = 1f;

        [Unit("Навозник"), Param("Шар докатывается за", "", 20, 600, 5, "пикс")]
        public float rollerGrow = 100f;

        [Unit("Навозник"), Param("Удирает без шара", "", 10, 400, 5, "пикс")]
        public float rollerFlee = 90f;

        [Unit("Позвонец"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float chainDamage = 1f;

        [Unit("Позвонец"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float chainTheft = 1f;

        [Unit("Песчаный скат"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float saltwingDamage = 1f;

        [Unit("Песчаный скат"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float saltwingTheft = 1f;

        [Unit("Песчаный скат"), Param("Пауза между ударами", "", 0, 10, 0.1f, "с")]
        public float saltwingCooldown = 1.6f;

        [Unit("Песчаный скат"), Param("Выбирает цель", "", 0, 3, 0.05f, "с")]
        public float saltwingPerch = 0.35f;

        [Unit("Песчаный скат"), Param("Удар вниз", "", 0.15f, 4, 0.05f, "с")]
        public float saltwingStingDownTime = 0.45f;

        [Unit("Песчаный скат"), Param("Удар вперёд", "", 0.15f, 4, 0.05f, "с")]
        public float saltwingStingFwdTime = 0.45f;

        [Unit("Песчаный скат"), Param("Удар с", "", 1, 40, 1, "пикс")]
        public float saltwingReach = 10f;

        [Unit("Песчаный скат"), Param("Разгон", "", 20, 600, 10, "пикс/с²")]
        public float saltwingAccel = 140f;

        [Unit("Песчаный скат"), Param("Снижение", "", 20, 300, 5, "пикс")]
        public float saltwingDive = 90f;

        [Unit("Песчаный кит"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float sandwhaleDamage = 0.4f;

        [Unit("Песчаный кит"), Param("Кража энергии", "", 0, 6, 0.05f, "г")]
        public float sandwhaleTheft = 1f;

        [Unit("Песчаный кит"), Param("Дальность броска", "", 40, 500, 5, "пикс")]
        public float sandwhaleRange = 170f;

        [Unit("Песчаный кит"), Param("Бросок", "", 0.5f, 6, 0.05f, "с")]
        public float sandwhaleThrowTime = 1.9f;

        [Unit("Песчаный кит"), Param("Пауза между бросками", "", 0, 15, 0.1f, "с")]
        public float sandwhaleCooldown = 3.5f;

        [Unit("Песчаный кит"), Param("Разгон", "", 10, 600, 10, "пикс/с²")]
        public float sandwhaleAccel = 90f;

        [Unit("Позвонец"), Param("Пауза между рывками", "", 0.1f, 5, 0.05f, "с")]
        public float chainCooldown = 1f;

        [Unit("Позвонец"), Param("Лезет через стену с", "", 1, 11, 1, "позв.")]
        public float chainClimbMin = 6f;

        [Unit("Лягушка"), Param("Прыжок лягушки", "", 45, 225, 5, "пикс")]
        public float frogJumpLen = 105f;

        [Unit("Лягушка"), Param("Передышка лягушки", "", 0.2f, 3, 0.1f, "с")]
        public float frogRest = 0.8f;

        [Unit("Лягушка"), Param("Пыльца лягушки в прыжке", "", 0, 0.5f, 0.01f, "с")]
        public float frogPollenEvery = 0.06f;

        [Param("Радиус захвата протагониста", "", 3, 60, 1, "пикс")]
        public float stealRadius = 18f;

        [Param("Радиус захвата робота", "", 3, 60, 1, "пикс")]
        public float demoteRadius = 11f;

        [Unit("Горилла"), Param("Дальность броска гориллы", "", 60, 450, 5, "пикс")]
        public float gorillaThrowRange = 180f;

        [Unit("Горилла"), Param("Пауза между бросками", "", 0.5f, 10, 0.1f, "с")]
        public float gorillaThrowInterval = 3.4f;

        [Unit("Планер"), Param("Сколько пьёт планер", "", 0.25f, 6, 0.25f, "ед.")]
        public float gliderDrink = 2f;

        [Unit("Планер"), Param("Планер замечает шар", "", 0, 600, 10, "пикс")]
        public float gliderOrbSpot = 150f;

        [Unit("Планер"), Param("Разгон планера", "", 20, 600, 10, "пикс/с²")]
        public float gliderAccel = 110f;

        [Unit("Планер"), Param("Снижение планера", "", 20, 300, 5, "пикс")]
        public float gliderDive = 90f;

        [Unit("Плевун"), Param("Дальность плевка", "", 60, 450, 5, "пикс")]
        public float spitRange = 165f;

        [Unit("Плевун"), Param("Пауза между плевками", "", 0.5f, 10, 0.1f, "с")]
        public float spitInterval = 2.8f;

        [Unit("Плевун"), Param("Скорость плевка", "", 60, 900, 10, "пикс/с")]
        public float spitSpeed = 300f;

        [Unit("Матка"), Param("Выводок матки", "", 1, 10, 1, "шт")]
        public float brooderHatch = 6f;

        [Unit("Трясун"), Param("Пауза между рывками", "", 0.2f, 3, 0.1f, "с")]
        public float shakeInterval = 0.7f;

        [Param("Зазор до стены", "", -12, 24, 1, "пикс")]
        public float wallGap = 1f;

        [Group("Удар прыжком")]
        [Param("Прыжок: длина", "", 6, 80, 1, "пикс")]
        public float leapLen = 22f;

        [Param("Прыжок: высота", "", 2, 60, 1, "пикс")]
        public float leapHigh = 10f;

        [Param("Прыжок: время", "", 0.01f, 1, 0.001f, "с")]
        public float leapTime = 0.11f;

        [Param("Прыжок: удар", "", 0, 0.5f, 0.001f, "с")]
        public float leapHit = 0.04f;

        [Param("Отскок: время", "", 0.01f, 1, 0.001f, "с")]
        public float leapBackTime = 0.16f;

        [Param("Прыжок: пауза", "", 0, 10, 0.01f, "с")]
        public float leapPause = 1.5f;

        [Param("Прыжок: увернуться (честный промах)", "", 0, 40, 0.5f, "пикс")]
        public float leapDodge = 4f;

        [Param("Нос: допуск", "", 0, 8, 0.5f, "пикс")]
        public float noseSlack = 1f;

        [Group("Летуны")]
        [Param("Взлёт из устья", "", 0, 6, 0.1f, "с")]
        public float flyerRise = 1.6f;

        [Group("Ход по шасси")]
        [Unit("Бабайка"), Param("Бабайка на лапах", "", 8, 300, 1, "пикс/с")]
        public float speedBoogieLegs = 76f;

        [Unit("Бабайка"), Param("Бабайка на подошве", "", 8, 300, 1, "пикс/с")]
        public float speedBoogieCrawl = 57f;

        [Unit("Бабайка"), Param("Бабайка на прыжковых", "", 8, 300, 1, "пикс/с")]
        public float speedBoogieHop = 99f;

        [Unit("Бабайка"), Param("Бабайка на щупальцах", "", 8, 300, 1, "пикс/с")]
        public float speedBoogieTentacles = 69f;

        [Unit("Горилла"), Param("Горилла на кулаках", "", 8, 300, 1, "пикс/с")]
        public float speedGorillaKnuckle = 65f;

        [Unit("Горилла"), Param("Горилла на тумбах", "", 8, 300, 1, "пикс/с")]
        public float speedGorillaStump = 39f;

        [Unit("Горилла"), Param("Горилла на подушке", "", 8, 300, 1, "пикс/с")]
        public float speedGorillaHover = 91f;

        [Unit("Копач"), Param("Копач на лапах-лопатах", "", 8, 300, 1, "пикс/с")]
        public float speedDiggerPaws = 53f;

        [Unit("Копач"), Param("Копач кольчатый", "", 8, 300, 1, "пикс/с")]
        public float speedDiggerWorm = 37f;

        [Unit("Копач"), Param("Копач на толкачах", "", 8, 300, 1, "пикс/с")]
        public float speedDiggerPusher = 71f;

        [Unit("Планер"), Param("Планер перепончатый", "", 8, 300, 1, "пикс/с")]
        public float speedGliderMembrane = 75f;

        [Unit("Планер"), Param("Планер стрекозиный", "", 8, 300, 1, "пикс/с")]
        public float speedGliderDragon = 113f;

        [Unit("Планер"), Param("Планер пузырный", "", 8, 300, 1, "пикс/с")]
        public float speedGliderBladder = 49f;

        [Unit("Плевун"), Param("Плевун на треножнике", "", 8, 300, 1, "пикс/с")]
        public float speedSpitterTripod = 75f;

        [Unit("Плевун"), Param("Плевун на ходулях", "", 8, 300, 1, "пикс/с")]
        public float speedSpitterStilts = 98f;

        [Unit("Плевун"), Param("Плевун на подошве", "", 8, 300, 1, "пикс/с")]
        public float speedSpitterPad = 41f;

        [Unit("Матка"), Param("Скорость", "", 8, 300, 1, "пикс/с")]
        public float speedBrooder = 50f;

        [Unit("Трясун"), Param("Скорость", "", 8, 300, 1, "пикс/с")]
        public float speedShaker = 75f;

        [Unit("Крючник"), Param("Урон", "", 0, 20, 0.5f, "ед.")]
        public float grappleDamage = 1f;

        [Unit("Крючник"), Param("Кража энергии", "", 0, 6, 0.5f, "г")]
        public float grappleTheft = 1f;

        [Unit("Крючник"), Param("Скорость", "", 8, 300, 1, "пикс/с")]
        public float speedGrapple = 56f;

        [Unit("Пиявка"), Param("Скорость", "", 8, 300, 1, "пикс/с")]
        public float speedLeech = 41f;

        [Unit("Лягушка"), Param("Скорость отхода", "", 8, 300, 1, "пикс/с")]
        public float speedFrog = 76f;

        [Unit("Песчаные блохи"), Param("Скорость", "", 8, 300, 1, "пикс/с")]
        public float speedSandFlea = 26f;

        [Unit("Буравчик"), Param("Скорость под песком", "", 8, 300, 1, "пикс/с")]
        public float speedGimlet = 66f;

        [Unit("Перископ"), Param("Скорость под песком", "", 8, 300, 1, "пикс/с")]
        public float speedPeriscope = 58f;

        [Unit("Навозник"), Param("Скорость с шаром", "", 4, 120, 1, "пикс/с")]
        public float speedRoller = 36f;

        [Unit("Навозник"), Param("Скорость без шара", "", 8, 200, 1, "пикс/с")]
        public float rollerRunSpeed = 60f;

        [Unit("Позвонец"), Param("Скорость целой цепи", "", 4, 150, 1, "пикс/с")]
        public float speedChain = 40f;

        [Unit("Песчаный скат"), Param("Скорость полёта", "", 8, 300, 1, "пикс/с")]
        public float speedSaltwing = 90f;

        [Unit("Песчаный кит"), Param("Скорость полёта", "", 8, 300, 1, "пикс/с")]
        public float speedSandwhale = 55f;

        [Unit("Позвонец"), Param("Скорость одной головы", "", 4, 200, 1, "пикс/с")]
        public float chainSpeedOne = 66f;

        [Group("Не боятся солнца")]
        [Creature, Param("Не боятся солнца", "", 0, 99, 1)]
        public float[] sunProof = { 1f, 11f, 15f };

        [Group("Погоня")]
        [Param("Тварь замечает добычу с", "", 20, 400, 5, "пикс")]
        public float chaseSee = 110f;

        [Param("Тварь бросает погоню с", "", 20, 800, 5, "пикс")]
        public float chaseLose = 220f;

        [Group("Кусачие фоны", "BiteNote")]
        [Param("Кусачие фоны: шанс удара", "", 0, 100, 0.5f, "%")]
        public float propBiteChance = 20f;

        [Param("Кусачие фоны: сколько стоять", "", 0, 5, 0.1f, "с")]
        public float propBiteDwell = 0.1f;

        [Param("Кусачие фоны: «стоит» — это медленнее", "", 0, 60, 1, "пикс/с")]
        public float propBiteStill = 10f;

        [Param("Кусачие фоны: с какого сола", "", 1, 30, 1, "сол")]
        public float propBiteFrom = 2f;

        [Param("Кусачие фоны: урон", "", 0, 3, 0.05f, "г")]
        public float propBiteGrams = 0.5f;

        [Param("Кусачие фоны: отброс", "", 0, 400, 10, "пикс/с")]
        public float propBiteKnock = 200f;
    }
}
