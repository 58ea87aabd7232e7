/*
 * Builds the table from which the effect designer shows effects, one entry for each, under the
 * heading of its group. An entry sets either Spawn, which starts at a point of the ground
 * something that then runs by itself, or Frame, which draws anew from the seconds since the start.
 * The class names at an entry's end tie it to knobs: Changed hands them to Fx.Changed, which
 * compares them with Knob.Owner, so an entry without any never counts as changed. The lambdas read
 * World.I and the colours only when they run, so building the table needs no world.
 */
namespace Tarnwel;

public static partial class FxKit
{
    /// <summary>
    /// Each is both the key and the visible text of a group: it goes into Item.Group as it stands,
    /// so a changed word here changes the heading for all entries that use the constant. In ITEMS
    /// the entries of one group stand side by side, and a new one belongs next to its fellows.
    /// </summary>
    const string GROUND = "Грунт", LIGHTS = "Огни", HOLOS = "Голограммы", WEATHER = "Погода", WORK = "Работа", FIGHT = "Бой",
        BLASTS = "Взрывы", FLAMES = "Пламя", GARDEN = "Дерево и сад";

    /// <summary>
    /// Colours that the entries pass as arguments to Flash and AbsorbGram. They are private and
    /// carry no Knob attribute, so Fx.Scan doesn't list them, and a change here shows in the
    /// designer alone. CYAN serves two entries, the received gram and the energy beam; the others
    /// serve one each.
    /// </summary>
    static readonly Color
        CYAN = new(0.45f, 0.95f, 1), ROUND = new(0.55f, 0.95f, 1), MUZZLE = new(1, 0.85f, 0.45f), HIT = new(1, 0.6f, 0.35f);

    /// <summary>The effects as the designer lists them: group, title, where the game shows it, and its classes.</summary>
    [Lasting(Because.CATALOG)]
    static readonly Item[] ITEMS =
    [
        new(GROUND, "Пыль из-под корпуса", "развалины тащат брюхом, когти в грунте", nameof(ScrapeDust))
            { Spawn = at => World.I.DragDust(Up(at, 3), dir: 1, strength: 1) },
        new(GROUND, "Пыль от удара в грунт", "ракета мимо, падение, обвал стены", nameof(Puff))
            { Spawn = at => World.I.GroundPuff(Up(at, 3)) },
        new(GROUND, "Борозда", "след развалин на реголите", nameof(Furrow))
            { Beat = 3, Spawn = at => Furrow.Scrape(at.X - 40, at.X + 40) },

        new(LIGHTS, "Пригласительные огни", "Титан, пустой шагоход, стена, обломки Титана — можно сесть или заказать",
            nameof(InviteLights))
        {
            Beat = 7,
            Frame = (at, t) =>
            {
                // In the rest of the beat the last lights run out.
                if (t < 4.5f) InviteLights.Draw(InviteKey, at, InviteLightsData.Walker, flip: false, ORDER);
            },
        },

        new(HOLOS, "Голограмма спирали", "принтер турели ждёт свою деталь", nameof(HoloSpiral))
            { Beat = HOLO_BEAT, Frame = (at, t) => HoloShow(at, t, "turret_part", iron: false) },
        new(HOLOS, "Голограмма железа", "принтер турели ждёт кусок железа", nameof(HoloIron))
            { Beat = HOLO_BEAT, Frame = (at, t) => HoloShow(at, t, "ore_chunk", iron: true) },

        new(WEATHER, "Ветер по машине", "шагоходы и роботы в ураган", nameof(WindGrit)) { Beat = WIND_BEAT, Frame = WindShow },

        new(WORK, "Искры из-под бура", "шахтёр в руде, протагонист о камень", nameof(Puff))
            { Spawn = at => World.I.HotSparks(Up(at, 26)) },
        new(WORK, "Искры сварки", "ремонтник чинит постройку", nameof(Puff))
            { Spawn = at => World.I.WeldSparks(Up(at, 26)) },
        new(WORK, "Искры по броне", "удар прошёл по протагонисту", nameof(Puff))
            { Spawn = at => World.I.Sparks(Up(at, 26)) },
        new(WORK, "Посадка семени", "сеятель бьёт разрядом в грунт", nameof(Sow))
            { Spawn = at => World.I.SowRay(Up(at, 30), at.Y, ORDER) },
        new(WORK, "Полив", "садовник с лейкой", nameof(Spray))
            { Spawn = at => World.I.WaterSpray(at + new Vector2(-14, 30), dir: 1, strength: 1, ORDER) },
        new(WORK, "Приём грамма", "заряд дошёл по лучу до мачты", nameof(Absorb))
            { Beat = 1.6f, Spawn = at => World.I.AbsorbGram(tip: Up(at, 62), foot: Up(at, 10), CYAN) },

        new(FIGHT, "Дульная вспышка", "стрелок, турель, ракетчик", nameof(Flash))
        {
            Beat = 0.5f,
            Frame = (at, t) =>
                Flash.Muzzle(at + new Vector2(-10, 34), dir: 1, MUZZLE, ORDER, Blink(t, every: 0.5f, life: 0.12f)),
        },
        new(FIGHT, "Попадание", "пуля дошла до твари", nameof(Flash))
            { Beat = 0.6f, Frame = (at, t) => Flash.Hit(Up(at, 34), HIT, ORDER, Blink(t, every: 0.6f, life: 0.2f)) },
        new(FIGHT, "Круглая вспышка", "общая заготовка света", nameof(Flash))
            { Beat = 0.8f, Frame = (at, t) => Flash.Burst(Up(at, 38), 16, ROUND, ORDER, Blink(t, every: 0.8f, life: 0.35f)) },
        new(FIGHT, "Луч энергии", "поток граммов от мачты к мачте", nameof(Flash))
        {
            Beat = 2,
            Frame = (at, t) =>
                Flash.Beam(at + new Vector2(-70, 26), at + new Vector2(70, 58), CYAN, phase: Maths.Repeat(0.6f * t, 1), ORDER),
        },
        new(FIGHT, "Плевок", "плевун бьёт кислотой", nameof(Spit))
            { Beat = 2, Spawn = at => World.I.Spew(at + new Vector2(-60, 24), at.X + 60) },
        new(FIGHT, "Шипение кислоты", "плевок разъедает стекло", nameof(AcidHiss))
            { Beat = 2, Spawn = at => World.I.AcidHiss(Up(at, 20)) },
        new(FIGHT, "Обломки", "стена рассыпается, камень колют", nameof(Rubble))
        {
            Beat = 2,
            Spawn = at =>
                Rubble.Burst(Tex.Frames("wall").FirstOrDefault(), Up(at, 8), ORDER, count: 12, spread: 34, up: 95, floor: at.Y),
        },
        new(FIGHT, "Щебень", "разорванная стена: комочки, осколки и крошка раскатываются и тают", nameof(Gravel))
            { Beat = 8, Spawn = at => Gravel.Burst(at, ORDER, level: 3, top: 54, halfW: 12) },

        new(BLASTS, "Гибель твари", "вспышка и дымок на месте смерти", nameof(Puff), nameof(Vapor))
        {
            Beat = 2,
            Spawn = at =>
            {
                // Both calls start from the same point, 20 above the ground, and in the same beat,
                // so the flash and the vapour overlap as one death. Their classes, Puff and Vapor,
                // are both named as owners above, so a moved knob of either marks the entry as
                // changed. Whatever is added to this show needs its class there too.
                World.I.Puff(Up(at, 20), tiny: false, Infection.Showcase);
                // The separate vapour entry below calls the same method with a height of 18 and an
                // aim of 16, so the two shows differ even with equal knobs.
                World.I.CreatureVapor(Up(at, 20), tiny: false, aim: 12);
            },
        },
        new(BLASTS, "Гибель мелочи", "пиявка: горстка точек", nameof(Puff))
            { Spawn = at => World.I.Puff(Up(at, 10), tiny: true, Infection.Showcase) },
        new(BLASTS, "Пар над гибелью", "уходит со всякой смерти твари", nameof(Vapor))
            { Beat = 2.5f, Spawn = at => World.I.CreatureVapor(Up(at, 18), tiny: false, aim: 16) },
        new(BLASTS, "Взрыв машины", "робот разлетается, протагонист рушится", nameof(Puff), nameof(Rubble))
            { Beat = 2.5f, Spawn = at => World.I.MachineBurst(Up(at, 16)) },
        new(BLASTS, "Большой взрыв", "протагонист падает", nameof(Blast), nameof(Puff))
            { Beat = 4, Spawn = at => World.I.Explode(at) },
        new(BLASTS, "Атомный взрыв", "развалины добили протагониста", nameof(Blast), nameof(Puff))
            { Beat = 5, Spawn = at => World.I.Explode(at, nuke: true) },
        new(BLASTS, "Гибель шара турели", "добили подбитый шар в чаше: агония, разрыв, угли до земли", nameof(OrbDeath))
            { Beat = 9, Spawn = at => OrbDeath.Spawn(Up(at, 80), at.Y, ORDER, sound: null) },

        // A beat of an hour, since the flame burns on until another effect is chosen.
        new(FLAMES, "Пламя дрона", "тяжёлый дрон: мощность — первой ручкой, от запуска до полной", nameof(DroneJet))
            { Beat = 3600, Frame = (at, t) => FlamePreview.Show(at, t, ORDER) },

        new(GARDEN, "Пыльца", "дерево дышит над колбой")
            { Beat = 2.5f, Spawn = at => AddEffect<Pollen>("Pollen").Init(Up(at, 40), reach: new(90, 50)) },
        new(GARDEN, "Капли с листьев", "после дождя")
            { Beat = 2.5f, Spawn = at => AddEffect<Droplets>("Droplets").InitFall(Up(at, 70), at.Y) },
        new(GARDEN, "Листопад", "дерево вянет")
            { Beat = 3.5f, Spawn = at => AddEffect<Leaffall>("Leaffall").Init(Up(at, 80), at.Y, wither: 0.5f, ORDER) },
    ];

    /// <summary>
    /// Returns a new point and leaves the given one as it was, so a lambda can still pass at.Y as
    /// the level of the ground beside the raised start. With at = (100000, 0), Up(at, 80) gives
    /// (100000, 80), from which the turret's orb falls to 0.
    /// </summary>
    static Vector2 Up(Vector2 at, float by) => new(at.X, at.Y + by);
}
