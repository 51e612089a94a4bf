/*
 * Checks store bundles and gift containers and adds a readable reason with its path to the
 * caller's list of errors. Both list methods go through the entries in order and hand each bundle
 * to the single-bundle Validate, which leaves the payment to CheckCurrentPayment unless the bundle
 * is paid by ads. The two flags let each caller decide whether rewards and a price are required.
 */
namespace Norvale.RemoteConfig;

/// <summary>Checks on bundles that a schema cannot express.</summary>
public static class ConfigSettingsDataValidator
{
    private const string Bundle = nameof(StoreBundleItem);
    private const string Payment = $"{Bundle}.{nameof(StoreBundleItem.DescriptionPayment)}";
    private const string Current = $"{Payment}.{nameof(StoreDescriptionPayment.CurrentPayment)}";
    private const string Items = $"{Bundle}.{nameof(StoreBundleItem.Containers)}";

    /// <summary>Ends at the first bundle that is not valid.</summary>
    public static bool Validate(
        IReadOnlyList<StoreBundleItem> bundles, List<string> errors, string fieldName, bool needCheckContainers, bool needCheckPrice)
    {
        for (int i = 0; i < bundles.Count; i++)
        {
            // The index goes into the path, so a fault in the third bundle is reported under [2].
            if (!Validate(bundles[i], errors, $"Path {fieldName}[{i}]", needCheckContainers, needCheckPrice))
            {
                return false;
            }
        }
        return true;
    }

    public static bool Validate(StoreBundleItem? bundle, List<string> errors, string path, bool needCheckContainers, bool needCheckPrice)
    {
        if (bundle is null)
        {
            return false;
        }
        // From here on faults are collected, not returned at once, so one pass lists all that is
        // wrong with this bundle.
        bool isValid = !string.IsNullOrEmpty(bundle.Id);
        if (!isValid)
        {
            errors.Add($"{Bundle}.{nameof(bundle.Id)} has no  information. {path}");
        }
        if (bundle.DescriptionPayment is null)
        {
            errors.Add($"{Payment} has no information. {path}");
            isValid = false;
        }
        else if (bundle.DescriptionPayment.RewardedPayment is not { RewardedCount: > 0 })
        {
            // Reached only when no ads pay for the bundle. A RewardedCount of 3 skips this check;
            // 0 or no RewardedPayment requires a product.
            isValid = CheckCurrentPayment(bundle, errors, path, needCheckPrice, isValid);
        }
        if (needCheckContainers && bundle.Containers is not { Count: > 0 })
        {
            // A missing list and an empty one are both refused, each with its own message.
            errors.Add(bundle.Containers is null ? $"{Items} has no information. {path}" : $"{Items} has no reward items. {path}");
            isValid = false;
        }
        return isValid;
    }

    /// <summary>
    /// Takes the verdict so far and can only turn it to false; an earlier fault is never cleared by
    /// a payment that is in order.
    /// </summary>
    public static bool CheckCurrentPayment(StoreBundleItem bundle, List<string> errors, string path, bool needCheckPrice, bool isValid)
    {
        if (bundle.DescriptionPayment?.CurrentPayment is not { } payment)
        {
            errors.Add($"{Current} has no information. {path}");
            return false;
        }
        if (string.IsNullOrEmpty(payment.Id))
        {
            errors.Add($"{Current}.{nameof(payment.Id)} has no information. {path}");
            isValid = false;
        }
        if (needCheckPrice && string.IsNullOrEmpty(payment.Price))
        {
            errors.Add($"{Current}.{nameof(payment.Price)} has no information. {path}");
            isValid = false;
        }
        return isValid;
    }

    /// <summary>
    /// Ends at the first faulty container; an empty list is valid. The price is required here, but
    /// not the contents, since only the payment item is checked.
    /// </summary>
    public static bool ValidateGiftContainerInfoList(List<GiftContainerInfo> containers, string fieldName, List<string> errors)
    {
        for (int i = 0; i < containers.Count; i++)
        {
            string path = $"Path {fieldName}[{i}].{nameof(GiftContainerInfo.PaymentItem)}";
            if (containers[i].PaymentItem is not { } payment)
            {
                errors.Add($"{nameof(GiftContainerInfo.PaymentItem)} has no information. {path}");
                return false;
            }
            if (!Validate(payment, errors, path, needCheckContainers: false, needCheckPrice: true))
            {
                return false;
            }
        }
        return true;
    }
}
