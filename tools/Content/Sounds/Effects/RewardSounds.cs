/*
 * Lists the sounds of rewards in flight, of their arrival and of the shop. Several actions may
 * name one effect and then share its files, as the three kinds of item do, both when they fly and
 * when they arrive. EffectFiles turns the list into sound files and table entries.
 */
using Norvale.Content.Sounds.Instruments;
using static Norvale.Services.Audio.AudioActionType;

namespace Norvale.Content.Sounds.Effects;

/// <summary>Coins, miles and gifts on their way to their counters, and the shop.</summary>
public static class RewardSounds
{
    /// <summary>
    /// Flight and arrival are separate effects, each with its own actions. In "gift-fly" the
    /// suitcase is packed at 0.45 seconds, just before the air ends at 0.55, and its latches follow
    /// at 0.54 and 0.615. "miles" has eleven strokes 0.055 apart, so the last begins at 0.55.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("coins-fly", Weight.Breath, new Sketch().Play(new Air { Bend = 12 }, "A5", held: 0.5).Play(new Coin(), "A5 B5 D6 A5 E6", gap: 0.1, held: 0.1, strength: 0.3), CoinsFly),
        new("coin", Weight.Touch, [.. new[] { "A5", "B5", "D6", "E6" }.Select(static note => new Sketch().Play(new Coin(), note))], CoinsFlyClick),
        new("coins-counted", Weight.News, new Sketch().Play(new Coin(), "B5 E6", gap: 0.08).Play(new Kalimba(), "E5", strength: 0.4), CoinsFlyFinish),
        new("miles", Weight.Touch, new Sketch().Play(new Woodblock(), "A4 A4 B4 B4 D5 D5 E5 E5 F#5 F#5 A5", gap: 0.055, strength: 0.4), MilesCounterChangeAnimation),
        new("item-fly", Weight.Breath, new Sketch().Play(new Air { Bend = 12 }, "D6", held: 0.5).Play(new Kalimba(), "A4 D5 F#5", gap: 0.08, strength: 0.3), ItemRewardFly, HintFly, SimpleEventsProgressElementsFly),
        new("item", Weight.Touch, [.. new[] { "D5 A5", "E5 B5", "F#5 A5" }.Select(static notes => new Sketch().Play(new Kalimba(), notes, gap: 0.06))], ItemRewardFlyFinish, HintFlyFinish, SimpleEventsProgressElementsFlyFinish),
        new("gift-fly", Weight.Touch, new Sketch().Play(new Air { Bend = 10, Peak = 0.6, Width = 1.4 }, "A5", held: 0.55).Pack(at: 0.45), StarBoxEventBoxFly),
        new("gift-item", Weight.Touch, new Sketch().Play(new Kalimba(), "D5 F#5 A5", gap: 0.08), StarBoxEventBoxItemFly),
        new("buy", Weight.Touch, new Sketch().Play(new Woodblock(), "A4").Play(new Coin(), "E6", at: 0.06, strength: 0.4), BuyClick, ChaptersClick, SpecialOfferClick, Store),
        new("offer", Weight.News, new Sketch().Play(new Vibraphone(), "A4 D5 F#5 A5", gap: 0.09, held: 0.8), SpecialOfferShow),
    ];
}
