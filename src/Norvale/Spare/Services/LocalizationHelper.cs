/*
 * Looks up a month's name under a key made from the enum member's own name, such as
 * Month.May.Name, so renaming a member changes the key.
 */
namespace Norvale.Services.Localization;

public static class LocalizationHelper
{
    public static string GetMonthName(MonthNameType month) =>
        Extensions.Localization.Localization.Instance.Controller.Get($"Month.{month}.Name");
}
